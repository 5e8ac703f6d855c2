namespace Figwick.Battle;

/// <summary>Changes how fast a side's bar fills, by steps of speed or by a part of the fill rate.</summary>
public sealed class ActionMeterSpeedModifier : StatusEffect
{
    readonly bool _isFaster;

    /// <param name="bonus">Below 0 it slows the bar down.</param>
    public ActionMeterSpeedModifier(ActionMeter meter, int bonus, float duration, Accessory? casterAccessory) : base(casterAccessory)
    {
        isBonus = true;
        _isFaster = bonus > 0;
    }

    /// <param name="modifier">Below 0 it slows the bar down.</param>
    public ActionMeterSpeedModifier(ActionMeter meter, float modifier, float duration, Accessory? casterAccessory)
        : base(casterAccessory) => _isFaster = modifier > 0;

    /// <summary>Counts in steps of speed.</summary>
    public bool isBonus { get; }

    public override StatusEffectType type => _isFaster ? StatusEffectType.Buff : StatusEffectType.Debuff;
}
