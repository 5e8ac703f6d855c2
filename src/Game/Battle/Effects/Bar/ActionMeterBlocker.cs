namespace Figwick.Battle;

/// <summary>A waffle on the bar, which can't be filled beyond it.</summary>
/// <param name="amount">The part of the bar that it covers.</param>
public sealed class ActionMeterBlocker(ActionMeter meter, float amount, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    FreezeBar? _waffle;

    public override StatusEffectType type => StatusEffectType.Debuff;
    /// <summary>The fill that the waffle cuts off doesn't come back when the effect ends.</summary>
    public override bool worksAtOnce => true;

    protected override void InitEffect()
    {
        meter.maxScaleFactor -= amount;
        _waffle = meter.Wear<FreezeBar>("Prefabs/FX/BarWaffle", new(meter.maxWidth * (1 - amount), 0, -6));
        _waffle?.width = meter.maxWidth * amount;
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        meter.maxScaleFactor += amount;
        ObjectPool.PoolObject(_waffle?.Object);
    }
}
