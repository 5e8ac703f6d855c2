namespace Figwick.Battle;

/// <summary>Makes a side's figure hard to hit, until it has dodged once or has been hurt.</summary>
/// <param name="dodgeBonus">In points, which are percent.</param>
/// <param name="counterDamage">For whoever has struck at the smoke.</param>
public sealed class Smokescreen(
    SmokeBomb? smokeBomb, ActionMeter targetMeter, float duration, int dodgeBonus, int counterDamage, Accessory? casterAccessory)
    : SideStatusEffect(targetMeter, duration, casterAccessory)
{
    public override StatusEffectType type => StatusEffectType.Buff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;

    protected override void CleanUp() => smokeBomb?.TurnOff();

    protected override void Attach(Character figure, BattleCharacter model)
    {
        figure.tempDodgeBonus += dodgeBonus;
        figure.Dodged += HandleDodged;
        figure.Hurt += Remove;
    }

    protected override void Detach(Character figure, BattleCharacter model)
    {
        figure.tempDodgeBonus -= dodgeBonus;
        figure.Dodged -= HandleDodged;
        figure.Hurt -= Remove;
    }

    void HandleDodged(DamageResult result)
    {
        Remove();
        if (counterDamage > 0 && result.source is { } attacker) battle.StartRoutine(Counter(attacker));
    }

    IEnumerator<Wait> Counter(Character attacker)
    {
        yield return Wait.Until(() => !battle.waiting);
        if (attacker.isAlive) attacker.DoDamage(new(counterDamage, ImpactType.Small, isKillingBlow: true));
    }
}
