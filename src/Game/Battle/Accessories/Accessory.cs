namespace Figwick.Battle;

/// <summary>An accessory at work in a battle. There are none yet, so nothing is ever heard of one.</summary>
public sealed class Accessory
{
    // With them: whether it is the player's.
    public event Action<bool>? Activated { add { } remove { } }
    public event Action<bool>? IntroFinished { add { } remove { } }
    /// <summary>Effects that it made end with it.</summary>
    public event Action? Destroyed { add { } remove { } }
}
