/*
 * Splits a total damage into equal blows and deals each to whoever stands for the side at that
 * moment, following swaps through CharacterChanged.
 */
namespace Figwick.Battle;

/// <summary>Hurts whoever stands for a side, again and again. It lasts for one blow at least.</summary>
/// <param name="damage">In all.</param>
public sealed class Poison(
    PoisonPellet? poisonPellet, ActionMeter targetMeter, Character caster, float duration, int damage, float damageInterval,
    Accessory? casterAccessory) : TimedStatusEffect(Math.Max(duration, damageInterval), casterAccessory, damageInterval)
{
    /// <summary>
    /// Rounded down twice: 100 damage over 5 seconds at 2-second intervals makes 2 blows of 50,
    /// while 3 blows would deal 33 each, 99 in all. With a duration below one interval, the single
    /// blow carries everything.
    /// </summary>
    readonly int _damagePerTick = damage / Math.Max(1, (int)(duration / damageInterval));
    Character? _target;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
    protected override bool holdsStill => _target is null || base.holdsStill;

    public override void Tick()
    {
        var result = new DamageResult(caster, _target) { damage = _damagePerTick, impactType = ImpactType.Small, isDirect = false };
        result.Roll(canBeDodged: _target!.isAlive);
        _target.DoDamage(result);
    }

    protected override void InitEffect()
    {
        targetMeter.CharacterChanged += HandleCharacterChanged;
        // The event tells only of later changes, so the present figure is fetched by hand.
        HandleCharacterChanged();
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        targetMeter.CharacterChanged -= HandleCharacterChanged;
    }

    /// <summary>
    /// Not in RemoveEffect, which is skipped for a poison refused before Init; its pellet must go
    /// too.
    /// </summary>
    protected override void CleanUp() => poisonPellet?.TurnOff();

    void HandleCharacterChanged() => _target = targetMeter.character?.character;
}
