namespace Figwick.Battle;

/// <summary>Smokes at the feet of whoever stands for a side. It lasts for one blow at least.</summary>
/// <param name="damage">In all.</param>
public sealed class Poison(
    PoisonPellet? poisonPellet, ActionMeter targetMeter, Character caster, float duration, int damage, float damageInterval,
    Accessory? casterAccessory)
    : DamageOverTime(
        targetMeter, caster, Math.Max(duration, damageInterval), Share(damage, duration, damageInterval), damageInterval, casterAccessory)
{
    protected override void CleanUp() => poisonPellet?.TurnOff();
}
