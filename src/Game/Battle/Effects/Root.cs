namespace Figwick.Battle;

/// <summary>Holds a side's figure in its place: it can't be swapped, nor dodge.</summary>
public sealed class Root : StatusEffect
{
    public Root(
        ActionMeter meter, PortraitSwitcher portraits, float duration, string objectPath, string buttonSpriteName,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
    public override bool isZoomedOut => true;
}
