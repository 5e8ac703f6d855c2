namespace Figwick.Battle;

/// <summary>A beat box that drops hearts or fire for its side.</summary>
public sealed class BuffDropper : StatusEffect
{
    public BuffDropper(
        Beatbox beatbox, ActionMeter targetMeter, BeatBoxType beatBoxType, int amount, float duration, float interval,
        Accessory? casterAccessory) : base(casterAccessory) { }

    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
}
