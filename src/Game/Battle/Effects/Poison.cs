namespace Figwick.Battle;

/// <summary>Hurts whoever stands for a side, again and again. It lasts for one blow at least.</summary>
/// <param name="damage">In all.</param>
public sealed class Poison(
    PoisonPellet? poisonPellet, ActionMeter targetMeter, Character caster, float duration, int damage, float damageInterval,
    Accessory? casterAccessory) : TimedStatusEffect(Math.Max(duration, damageInterval), casterAccessory, damageInterval)
{
    readonly int _damagePerTick = damage / Math.Max(1, (int)(duration / damageInterval));
    Character? _target;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
    protected override bool holdsStill => _target is null || base.holdsStill;

    public override void Tick() => _target!.DoDamage(GetDamageResult(_target));

    protected override void InitEffect()
    {
        targetMeter.CharacterChanged += HandleCharacterChanged;
        HandleCharacterChanged();
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        targetMeter.CharacterChanged -= HandleCharacterChanged;
    }

    protected override void CleanUp() => poisonPellet?.TurnOff();

    void HandleCharacterChanged() => _target = targetMeter.character?.character;

    DamageResult GetDamageResult(Character target)
    {
        GameSettings settings = GameManager.instance.gameSettings;
        var result = new DamageResult(caster, target)
        {
            damage = _damagePerTick, impactType = ImpactType.Small, isDirect = false, bonusClass = caster.characterClass,
        };
        if (AbilityScript.Rolls("Luck", caster.luckModifier, caster.luck, caster.tempLuckBonus))
            result.luckBonusDamage = (int)MathF.Ceiling(settings.luckyBonusDamage * _damagePerTick);
        if (AbilityScript.IsStrongAgainst(caster.characterClass, target.characterClass))
            result.classBonusDamage = (int)MathF.Max(1, settings.classBonusDamage * _damagePerTick);
        if (target.isAlive) result.isDodged = AbilityScript.Rolls("Dodge", target.dodgeModifier, target.dodge, target.tempDodgeBonus);
        return result;
    }
}
