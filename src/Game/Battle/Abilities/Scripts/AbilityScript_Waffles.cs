namespace Figwick.Battle;

/// <summary>Throws something across the arena. That looks different from either side, so each side has an animation of its own.</summary>
public sealed class AbilityScript_Waffles : AbilityScript_Default
{
    public override string[] states => [$"{ownState} p1", $"{ownState} p2"];
    protected override string state => states[casterSide.isPlayer ? 0 : 1];
    protected override string usualState => "waffle";
}
