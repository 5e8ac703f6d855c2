namespace Figwick.Battle;

/// <summary>The player has taken another accessory into the coming battle, or none.</summary>
public sealed class AccessoryEquippedEvent(int uid) : GameEvent
{
    /// <summary>-1 for none.</summary>
    public int uid { get; } = uid;
}
