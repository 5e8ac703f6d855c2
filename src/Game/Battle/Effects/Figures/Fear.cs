namespace Figwick.Battle;

/// <summary>
/// Changes a stat on both sides, each until that side's next blow. Each change is an effect of its own, so this one ends at once.
/// </summary>
public sealed class Fear(
    ActionMeter casterMeter, ActionMeter targetMeter, CharacterStatType statType, int casterStatBonus, int targetStatBonus,
    Accessory? casterAccessory) : StatusEffect(casterAccessory)
{
    public override StatusEffectType type => StatusEffectType.Debuff;

    public override void UpdateEffect() => Remove();

    protected override void InitEffect()
    {
        ChangeStat(casterMeter, casterStatBonus);
        ChangeStat(targetMeter, targetStatBonus);
    }

    void ChangeStat(ActionMeter meter, int bonus) => StatusEffectManager.instance.AddActionMeterStatusEffect(
        meter, new TeamStatBuff(meter, statType, bonus, statModifier: 0, removeOnlyOnDurationElapsed: false, duration: -1, null));
}
