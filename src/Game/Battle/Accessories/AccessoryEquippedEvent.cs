namespace Figwick.Battle;

/// <summary>The player has taken another accessory into the coming battle, or none.</summary>
public sealed class AccessoryEquippedEvent : GameEvent;
