namespace Figwick.Battle;

/// <summary>A whirlwind goes ahead of each drone that it sends.</summary>
public sealed class AccessoryBattleItemVortelle : AccessoryTickItem
{
    protected override bool IsStart(string text) => text == "addDrone";
}
