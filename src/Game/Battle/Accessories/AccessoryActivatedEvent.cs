namespace Figwick.Battle;

/// <summary>An accessory has set to work, on either side.</summary>
public sealed class AccessoryActivatedEvent(Accessory accessory) : GameEvent
{
    public Accessory accessory { get; } = accessory;
}
