namespace Figwick.Battle;

/// <summary>Knocks pieces off the bar, the first one at once.</summary>
/// <param name="amount">The part of the bar that each takes along.</param>
/// <param name="tickRate">Seconds from one to the next; with 0 one goes in each frame.</param>
/// <param name="numTicks">Below 1 a single piece goes, even while the battle waits.</param>
public sealed class ActionMeterDepleter(ActionMeter actionMeter, float amount, float tickRate, int numTicks, Accessory? casterAccessory)
    : TimedStatusEffect(float.PositiveInfinity, casterAccessory, Math.Max(tickRate, float.Epsilon), ticksAtOnce: true)
{
    BarElectricity? _electricity;
    int _ticks;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;
    public override bool worksAtOnce => numTicks < 1;

    public override void UpdateEffect()
    {
        if (worksAtOnce) Tick();
        else base.UpdateEffect();
    }

    public override void Tick()
    {
        actionMeter.KnockOff(amount);
        _ticks++;
        if (_ticks >= numTicks) Expire();
    }

    protected override void InitEffect()
    {
        if (!worksAtOnce) _electricity = BarElectricity.ShowOn(actionMeter);
    }

    protected override void ResetEffect() => _ticks = 0;

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        ObjectPool.PoolObject(_electricity?.Object);
    }
}
