namespace Figwick.Collection;

/// <summary>The tower, in which the player looks after their figures.</summary>
public static class VorlanTowerController
{
    static readonly WorldValue<bool> _fromChallengeScene = new();

    /// <summary>Leaving the tower leads back to the challenge scene, not to the city.</summary>
    public static bool fromChallengeScene { get => _fromChallengeScene.Value; set => _fromChallengeScene.Value = value; }
}
