/*
 * Drains a bar step by step and throws off a copy of each lost stretch. The base timer gets an
 * endless duration, so the number of ticks ends the effect: Tick counts them and calls Expire.
 * Below one tick, UpdateEffect goes around that timer and calls Tick directly, and no electricity
 * is shown.
 */
namespace Figwick.Battle;

/// <summary>Knocks pieces off the bar, the first one at once.</summary>
/// <param name="amount">The part of the bar that each takes along.</param>
/// <param name="tickRate">Seconds from one to the next.</param>
/// <param name="numTicks">Below 1 a single piece goes, even while the battle waits.</param>
public sealed class ActionMeterDepleter(ActionMeter actionMeter, float amount, float tickRate, int numTicks, Accessory? casterAccessory)
    : TimedStatusEffect(float.PositiveInfinity, casterAccessory, Math.Max(tickRate, float.Epsilon), ticksAtOnce: true)
{
    const float PieceLife = 0.5f, PieceSpeed = 200, BlinkDelay = 0.2f, BlinkTime = 1 / 30f;
    const int Blinks = 13;

    BarElectricity? _electricity;
    int _ticks;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;

    bool IsInstant => numTicks < 1;

    public override void UpdateEffect()
    {
        if (IsInstant) Tick();
        else base.UpdateEffect();
    }

    public override void Tick()
    {
        // Takes no more than the bar holds: with amount 0.3 and progress 0.2, only 0.2 goes, and
        // the thrown piece gets that width too.
        float drained = Math.Min(amount, actionMeter.progress);
        actionMeter.progress -= drained;
        Throw(actionMeter.CopyFill(actionMeter.fillSprite.Width, drained * actionMeter.maxWidth, depth: -1));
        WXAudioManager.PlaySound("Audio/SFX/sfx_bar_drain");
        // With numTicks 3 the third tick ends it; with 0 the first does, as 1 >= 0.
        if (++_ticks >= numTicks) Expire();
    }

    protected override void InitEffect()
    {
        if (!IsInstant) _electricity = BarElectricity.ShowOn(actionMeter);
    }

    /// <summary>
    /// The count starts over, so a reset effect has all its numTicks ahead again.
    /// </summary>
    protected override void ResetEffect() => _ticks = 0;

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        ObjectPool.PoolObject(_electricity?.Object);
    }

    static void Throw(SlicedSprite piece)
    {
        piece.FadeTo(0, BlinkTime).Delay(BlinkDelay).Loops(Blinks, thereAndBack: true);
        (float y, float x) = MathF.SinCos(Random.Range(70, 110) * Maths.ToRadians);
        // The angle of 70 to 110 degrees keeps the flight within 20 degrees of the y axis, to
        // either side.
        piece.Object.AddComponent<ThrownBody>().Velocity = PieceSpeed * new Vector2(x, y);
        piece.Object.AddComponent<SelfDestruct>().Init(PieceLife, SelfDestructType.Destroy, parent: null, destroyComponent: false);
    }
}
