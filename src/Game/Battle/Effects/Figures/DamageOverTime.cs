namespace Figwick.Battle;

/// <summary>Hurts whoever stands for a side, again and again.</summary>
/// <param name="caster">None for what a challenge sends.</param>
public abstract class DamageOverTime(
    ActionMeter targetMeter, Character? caster, float duration, int damagePerTick, float damageInterval, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory, damageInterval)
{
    Character? Target => targetMeter.character?.character;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;
    public override bool isZoomedOut => true;
    protected override bool holdsStill => Target is null || base.holdsStill;

    public override void Tick()
    {
        if (Target is not { } target) return;
        var result = new DamageResult(caster, target) { damage = damagePerTick, impactType = ImpactType.Small, isDirect = false };
        result.Roll(canBeDodged: target.isAlive);
        target.DoDamage(result);
    }

    /// <summary>One tick's part of the whole damage. An effect that is too short for a tick still gets one.</summary>
    protected static int Share(int damage, float duration, float interval) => damage / Math.Max(1, (int)(duration / interval));
}
