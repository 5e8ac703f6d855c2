namespace Figwick.Battle;

/// <summary>A waffle on the bar, which can't be filled beyond it.</summary>
/// <param name="amount">The part of the bar that it covers.</param>
public sealed class ActionMeterBlocker(ActionMeter meter, float amount, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    FreezeBar? _waffle;

    public override StatusEffectType type => StatusEffectType.Debuff;

    protected override void InitEffect()
    {
        meter.maxScaleFactor -= amount;
        _waffle = ObjectPool.GetObjectFromResource<FreezeBar>("Prefabs/FX/BarWaffle");
        if (_waffle is null) return;
        _waffle.width = meter.maxWidth * amount;
        _waffle.Object.SetParent(meter.Object);
        _waffle.Object.SetLocalPlace(new(meter.maxWidth * (1 - amount), 0, -6), Quaternion.Identity, Vector3.One);
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        meter.maxScaleFactor += amount;
        ObjectPool.PoolObject(_waffle?.Object);
    }
}
