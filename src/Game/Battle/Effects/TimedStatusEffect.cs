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
    // As doubles they add up frames without any loss. The last tick is due at the very end, and must not come too late for it.
    double _timeLeft = duration, _timeToTick = ticksAtOnce ? 0 : interval;
    Routine? _expiring, _ticking;

    /// <summary>In seconds.</summary>
    public float timeLeft => (float)_timeLeft;
    protected float timeToTick => (float)_timeToTick;

    /// <summary>Of its time, from 1 down to 0.</summary>
    protected float partLeft => duration > 0 ? Math.Max(0, timeLeft / duration) : 1;

    /// <summary>Its time doesn't pass now.</summary>
    protected virtual bool holdsStill => BattleController.instance is { waiting: true };

    public override void UpdateEffect()
    {
        if (holdsStill || _timeLeft <= 0) return;
        (double timeLeft, double timeToTick) = (_timeLeft, _timeToTick);
        if (interval > 0 && (_timeToTick -= DeltaTime) <= 0)
        {
            _timeToTick += interval;
            Decide(ref _ticking, isEnd: false, timeLeft, timeToTick);
        }
        // A tick can fell the last figure.
        if (!isRemoved && (_timeLeft -= DeltaTime) <= 0) Decide(ref _expiring, isEnd: true, timeLeft, _timeToTick);
    }

    /// <summary>Its time is up as soon as any passes.</summary>
    protected void RunOut() => _timeLeft = double.Epsilon;

    /// <summary>Now, whatever time is left; in a network battle as soon as both machines agree.</summary>
    protected void ExpireEarly()
    {
        if (!isRemoved) Decide(ref _expiring, isEnd: true, _timeLeft, _timeToTick);
    }

    protected override void ResetEffect() => _timeLeft = duration;

    protected override void RemoveEffect()
    {
        _ticking?.Stop();
        _expiring?.Stop();
    }

    /// <param name="asked">What the other machine hasn't answered yet.</param>
    /// <param name="timeLeft">Where the timers go back to if it refuses, so that it is asked once more.</param>
    void Decide(ref Routine? asked, bool isEnd, double timeLeft, double timeToTick)
    {
        if (!BattleController.isNetworkBattle) Act(isEnd);
        else if (PV2NetManager.myNetworkPlayer is { IsMasterClient: true } && asked is not { IsRunning: true })
            asked = BattleController.instance!.StartRoutine(ActTogether(isEnd, timeLeft, timeToTick));
    }

    IEnumerator<Wait> ActTogether(bool isEnd, double timeLeft, double timeToTick)
    {
        PV2NetPlayerAction? action = isEnd
            ? PV2NetManager.SendStatusEffectExpire(uid, Time.Ticks) : PV2NetManager.SendStatusEffectTick(uid, Time.Ticks);
        yield return Wait.Until(() => action is not { isWaiting: true });
        if (action is not { isConfirmed: true })
        {
            (_timeLeft, _timeToTick) = (timeLeft, timeToTick);
            yield break;
        }
        using (BattleDice.Agreed(action.seed)) Act(isEnd);
    }

    void Act(bool isEnd)
    {
        if (isEnd) Expire();
        else Tick();
    }
}
