namespace Figwick.City;

/// <summary>A little film that plays in the streets.</summary>
public sealed class CityScriptedSequence : Component
{
    static readonly WorldValue<bool> _isActive = new();

    /// <summary>One waits for its turn, or plays.</summary>
    public static bool scriptedSequenceActive { get => _isActive.Value; set => _isActive.Value = value; }
}
