namespace Figwick.Battle;

/// <summary>A drone pesters whoever stands for a side. It stays for one blow at least, and no blow is for less than 1.</summary>
/// <param name="drone">Without one the blows come out of nowhere.</param>
/// <param name="duration">In seconds; below 0 for ever.</param>
/// <param name="damage">In all; of each blow for a drone that stays for ever.</param>
public sealed class AttackDrone(
    Drone? drone, ActionMeter targetMeter, Character? caster, float duration, int damage, float damageInterval,
    Accessory? casterAccessory)
    : DamageOverTime(
        targetMeter, caster, duration < 0 ? float.PositiveInfinity : Math.Max(duration, damageInterval),
        Math.Max(1, Share(damage, duration, damageInterval)), damageInterval, casterAccessory)
{
    bool _isWindingUp;

    public override void UpdateEffect()
    {
        // When the battle's waiting has put off a blow, the drone winds up for it anew.
        bool isBlowNear = drone && !holdsStill && timeLeft > 0 && timeToTick - DeltaTime <= drone.playAttackOffset;
        if (isBlowNear && !_isWindingUp) drone!.PlayAttack();
        _isWindingUp = isBlowNear;
        base.UpdateEffect();
    }

    public override void Tick()
    {
        _isWindingUp = false;
        base.Tick();
    }

    protected override void CleanUp() => drone?.PlayOutro();
}
