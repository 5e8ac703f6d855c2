namespace Figwick.City;

/// <summary>On the beach a clam calls, five starfish light up, and a tournament's hall rises.</summary>
public sealed class StarFishPath : Component
{
    public List<SceneObject> starFish = [];
    public SceneObject beachTournament;
    /// <summary>The way that leads there.</summary>
    public SceneObject beachTournamentPath;
    public Animator beachTournamentAnimator;
}
