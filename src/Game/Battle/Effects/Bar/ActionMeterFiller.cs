namespace Figwick.Battle;

/// <summary>Fills a part of the bar at once, or empties it.</summary>
/// <param name="fillAmount">A part of the bar, below 0 to take it away.</param>
public sealed class ActionMeterFiller(ActionMeter actionMeter, float fillAmount, Accessory? casterAccessory) : StatusEffect(casterAccessory)
{
    public override StatusEffectType type => fillAmount > 0 ? StatusEffectType.Buff : StatusEffectType.Debuff;
    public override bool worksAtOnce => true;

    protected override void InitEffect()
    {
        actionMeter.progress = Math.Max(0, actionMeter.progress + fillAmount);
        Remove();
    }
}
