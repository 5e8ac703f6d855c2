namespace Figwick.Battle;

/// <summary>An accessory at work in a battle.</summary>
public sealed class Accessory
{
    /// <summary>Effects that it made end with it.</summary>
    public event Action? Destroyed;
}
