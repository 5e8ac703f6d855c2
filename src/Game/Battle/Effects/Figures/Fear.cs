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
        TeamStatBuff fright = ChangeStat(targetMeter, targetStatBonus);
        if (fright.isRemoved) return;
        SceneObject? sweat = targetMeter.character?.TakeAround("Prefabs/FX/Fear_Particle");
        fright.Removed += _ => RemoveParticles(sweat);
        WXAudioManager.PlaySound("Audio/SFX/sfx_effects_fear");
    }

    TeamStatBuff ChangeStat(ActionMeter meter, int bonus)
    {
        var buff = new TeamStatBuff(meter, statType, bonus, statModifier: 0, removeOnlyOnDurationElapsed: false, duration: -1, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(meter, buff);
        return buff;
    }
}
