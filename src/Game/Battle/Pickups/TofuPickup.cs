namespace Figwick.Battle;

public sealed class TofuPickup : Component
{
    public bool isPlayerTofu { get; private set; }
}
