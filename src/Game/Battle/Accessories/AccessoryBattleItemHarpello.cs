namespace Figwick.Battle;

/// <summary>Its tune rises into the air, from the intro on.</summary>
public sealed class AccessoryBattleItemHarpello : AccessoryTickItem
{
    protected override bool IsStart(string text) => text is "hit" or "introTick";
}
