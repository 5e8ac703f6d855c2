namespace Figwick.Battle;

/// <summary>
/// Ends by itself, and may tick until then. In a network battle one of the two machines decides when, and the other one must
/// agree; as long as it doesn't, the effect stays.
/// </summary>
/// <param name="duration">In seconds; 0 and less is for ever.</param>
/// <param name="interval">Seconds from tick to tick; 0 for an effect that doesn't tick.</param>
/// <param name="ticksAtOnce">The first tick comes as soon as its time runs, instead of after one interval.</param>
public abstract class TimedStatusEffect(float duration, Accessory? casterAccessory, float interval = 0, bool ticksAtOnce = false)
    : StatusEffect(casterAccessory)
{
    // Doubles, since floats would lose a little with each frame, and the last tick, which is due at the very end, would come too late.
    double _timeLeft = duration, _timeToTick = ticksAtOnce ? 0 : interval;
    bool _isEndAsked, _isTickAsked;

    /// <summary>In seconds.</summary>
    public float timeLeft => (float)_timeLeft;
    /// <summary>
    /// Of several effects the one with the lowest counts as the first to end. Two machines never measure quite the same time, so in a
    /// network battle that is the oldest.
    /// </summary>
    public float endOrder => BattleController.isNetworkBattle ? uid : timeLeft;
    protected float timeToTick => (float)_timeToTick;

    /// <summary>The part of its time that is left, from 1 down to 0.</summary>
    protected float partLeft => duration > 0 ? Math.Max(0, timeLeft / duration) : 1;

    /// <summary>Its time doesn't pass now.</summary>
    protected virtual bool holdsStill => BattleController.instance is { waiting: true };
    /// <summary>A tick that is due when its time is up still comes.</summary>
    protected virtual bool ticksAtEnd => true;

    public override void UpdateEffect()
    {
        if (holdsStill || _timeLeft <= 0) return;
        if (interval > 0 && (ticksAtEnd || _timeLeft > DeltaTime)) CountToTick();
        // A tick can fell the last figure.
        if (!isRemoved) CountToEnd();
    }

    void CountToTick()
    {
        double before = _timeToTick;
        _timeToTick -= DeltaTime;
        if (_timeToTick > 0) return;
        _timeToTick += interval;
        DecideTick(before);
    }

    void CountToEnd()
    {
        double before = _timeLeft;
        _timeLeft -= DeltaTime;
        if (_timeLeft <= 0) DecideEnd(before);
    }

    /// <summary>Its time is up as soon as any passes.</summary>
    protected void RunOut() => _timeLeft = double.Epsilon;

    /// <summary>Ends it now, whatever time is left. Only for what happens on both machines of a network battle.</summary>
    protected void ExpireEarly()
    {
        if (!isRemoved) Expire();
    }

    protected override void ResetEffect() => _timeLeft = duration;

    /// <param name="timeBefore">Where the timer goes back to if the other machine refuses, so that it is asked once more.</param>
    void DecideTick(double timeBefore)
    {
        if (!BattleController.isNetworkBattle)
        {
            Tick();
            return;
        }
        if (_isTickAsked || !IsDecidedHere) return;
        _isTickAsked = true;
        PV2NetManager.Ask(PV2NetPlayerAction.ActionType.StatusEffectTick, isConfirmed =>
        {
            _isTickAsked = false;
            if (!isConfirmed) _timeToTick = timeBefore;
            else if (!isRemoved) Tick();
        }, uid);
    }

    void DecideEnd(double timeBefore)
    {
        if (!BattleController.isNetworkBattle)
        {
            Expire();
            return;
        }
        // Its time stays all but up until both agree, or until nobody is left to agree with.
        _timeLeft = timeBefore;
        if (_isEndAsked || !IsDecidedHere) return;
        _isEndAsked = true;
        PV2NetManager.Ask(PV2NetPlayerAction.ActionType.StatusEffectExpire, isConfirmed =>
        {
            _isEndAsked = false;
            if (isConfirmed && !isRemoved) RunOutNow();
        }, uid);
    }

    /// <summary>Called once both machines have agreed that its time is up.</summary>
    internal void RunOutNow()
    {
        _timeLeft = 0;
        Expire();
    }

    static bool IsDecidedHere => PV2NetManager.myNetworkPlayer is { IsMasterClient: true };
}
