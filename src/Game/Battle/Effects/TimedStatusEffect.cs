namespace Figwick.Battle;

/// <summary>
/// Ends by itself, and may tick until then. In a network battle one of the two machines decides when, and the other one must
/// agree; as long as it doesn't, the effect stays.
/// </summary>
/// <param name="duration">In seconds; 0 and less is for ever.</param>
/// <param name="interval">Seconds from tick to tick; 0 for an effect that doesn't tick.</param>
public abstract class TimedStatusEffect(float duration, Accessory? casterAccessory, float interval = 0) : StatusEffect(casterAccessory)
{
    // As doubles they add up frames without any loss. The last tick is due at the very end, and must not come too late for it.
    double _timeLeft = duration, _timeToTick = interval;
    Routine? _expiring, _ticking;

    /// <summary>Its time doesn't pass now.</summary>
    protected virtual bool holdsStill => BattleController.instance is { waiting: true };

    public override void UpdateEffect()
    {
        if (holdsStill || _timeLeft <= 0) return;
        (double timeLeft, double timeToTick) = (_timeLeft, _timeToTick);
        if (interval > 0 && (_timeToTick -= DeltaTime) <= 0)
        {
            _timeToTick += interval;
            Decide(ref _ticking, PV2NetManager.SendStatusEffectTick, Tick, () => (_timeLeft, _timeToTick) = (timeLeft, timeToTick));
        }
        // A tick can fell the last figure.
        if (!isRemoved && (_timeLeft -= DeltaTime) <= 0)
            Decide(ref _expiring, PV2NetManager.SendStatusEffectExpire, Expire, () => _timeLeft = timeLeft);
    }

    protected override void ResetEffect() => _timeLeft = duration;

    protected override void RemoveEffect()
    {
        _ticking?.Stop();
        _expiring?.Stop();
    }

    /// <param name="asked">What the other machine hasn't answered yet.</param>
    /// <param name="takeBack">So that it is asked once more.</param>
    void Decide(ref Routine? asked, Func<int, int, PV2NetPlayerAction?> ask, Action act, Action takeBack)
    {
        if (!BattleController.isNetworkBattle) act();
        else if (PV2NetManager.myNetworkPlayer is { IsMasterClient: true } && asked is not { IsRunning: true })
            asked = BattleController.instance!.StartRoutine(ActTogether(ask(uid, Time.Ticks), act, takeBack));
    }

    static IEnumerator<Wait> ActTogether(PV2NetPlayerAction? action, Action act, Action takeBack)
    {
        yield return Wait.Until(() => action is not { isWaiting: true });
        if (action is not { isConfirmed: true })
        {
            takeBack();
            yield break;
        }
        // Both machines draw the same now, and go on as if nothing had been drawn.
        ulong dice = Random.State;
        Random.Seed(action.seed);
        act();
        Random.State = dice;
    }
}
