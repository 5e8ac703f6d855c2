namespace Figwick.Battle;

/// <summary>Fills a part of the bar at once, or empties it.</summary>
public sealed class ActionMeterFiller : StatusEffect
{
    readonly bool _isFilling;

    /// <param name="fillAmount">A part of the bar, below 0 to take it away.</param>
    public ActionMeterFiller(ActionMeter actionMeter, float fillAmount, Accessory? casterAccessory) : base(casterAccessory) =>
        _isFilling = fillAmount > 0;

    public override StatusEffectType type => _isFilling ? StatusEffectType.Buff : StatusEffectType.Debuff;
}
