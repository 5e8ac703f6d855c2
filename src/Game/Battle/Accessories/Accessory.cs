namespace Figwick.Battle;

/// <summary>An accessory at work in a battle.</summary>
public sealed class Accessory
{
    // With them: whether it is the player's.
    public event Action<bool>? Activated;
    public event Action<bool>? IntroFinished;
    /// <summary>Effects that it made end with it.</summary>
    public event Action? Destroyed;
}
