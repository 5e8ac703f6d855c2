namespace Figwick.Battle;

/// <summary>The shelf from which the player takes an accessory into the battle.</summary>
public sealed class AccessorySelectorBar : Component
{
    public void Disable() { }
    public void MoveOut() { }
}
