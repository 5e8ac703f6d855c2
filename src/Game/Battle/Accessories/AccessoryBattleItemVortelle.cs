namespace Figwick.Battle;

/// <summary>Its drone is seen on the way over, before it turns up beside the opponent.</summary>
public sealed class AccessoryBattleItemVortelle : AccessoryTickItem
{
    protected override bool IsStart(string text) => text == "addDrone";
}
