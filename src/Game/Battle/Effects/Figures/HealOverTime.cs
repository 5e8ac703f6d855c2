namespace Figwick.Battle;

/// <summary>Heals a figure again and again, as long as it stands for its side.</summary>
/// <param name="healAmt">Each time.</param>
/// <param name="tickRate">Seconds from one time to the next.</param>
/// <param name="duration">In seconds; below 0 for ever.</param>
public sealed class HealOverTime(
    Character character, ActionMeter actionMeter, int healAmt, float tickRate, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration < 0 ? float.PositiveInfinity : duration, casterAccessory, tickRate)
{
    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isResettable => true;

    public override void Tick() => character.DoHeal(new(healAmt));

    protected override void InitEffect() => actionMeter.CharacterChanged += HandleCharacterChanged;

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        actionMeter.CharacterChanged -= HandleCharacterChanged;
    }

    void HandleCharacterChanged()
    {
        if (actionMeter.character?.character != character) Remove();
    }
}
