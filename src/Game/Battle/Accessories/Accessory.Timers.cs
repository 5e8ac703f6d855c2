namespace Figwick.Battle;

// What it does after so many seconds, once or again and again. Over the network its owner's machine says when effects are due,
// and the other one must agree.
public sealed partial class Accessory
{
    List<ItemEffectTimer> _effectTimers = [];
    List<AnimationCueTimer> _cueTimers = [];

    /// <param name="effectIndex">Among the effects that have a timer.</param>
    /// <param name="seed">Both machines draw by it; -1 for none.</param>
    public void Tick(int effectIndex, int seed)
    {
        if (!isAtWork) return;
        using var dice = BattleDice.Agreed(seed);
        _effectTimers[effectIndex].hasTicked = true;
        Apply(_effectTimers[effectIndex].running);
    }

    static bool IsTimed(AccessoryEffectTriggerType trigger) =>
        trigger is AccessoryEffectTriggerType.EveryXSeconds or AccessoryEffectTriggerType.OnXSecondsElapsed;

    void StartTimers()
    {
        _effectTimers = [.. _effects.Where(running => IsTimed(running.effect.accessoryTriggerType))
            .Select(one => new ItemEffectTimer(one))];
        _cueTimers = [.. accessoryItemDef.animationCues.Where(cue => IsTimed(cue.animationTriggerType))
            .Select(cue => new AnimationCueTimer(cue))];
    }

    void StepEffectTimer(int index)
    {
        ItemEffectTimer timer = _effectTimers[index];
        AccessoryItemEffect effect = timer.running.effect;
        if (timer.hasTicked && effect.accessoryTriggerType == AccessoryEffectTriggerType.OnXSecondsElapsed) return;
        if (effect.effectType == ModChipEffectType.ActionMeter && (_side.meter.isCasting || _side.meter.isChanneling)) return;

        float before = timer.timeLeft;
        timer.timeLeft -= BattleClock.deltaTime;
        string state = ForSide(effect.animationName, effect.animationNameEnemy);
        if (state != "" && timer.timeLeft <= effect.animationPlayOffset)
            accessoryBattleItem.PlayAnimation(state, allowBattleWaitingPause: true, forcePlay: false);
        if (timer.timeLeft > 0 || timer.asking is { IsRunning: true }) return;

        timer.timeLeft = timer.duration;
        if (!BattleController.isNetworkBattle) Tick(index, BattleDice.NoSeed);
        else if (isPlayer) timer.asking = _battle.StartRoutine(WaitForTickConfirm(index, before));
    }

    /// <param name="timeLeft">Where the timer goes back to if the other machine refuses, so that it is asked once more.</param>
    IEnumerator<Wait> WaitForTickConfirm(int index, float timeLeft)
    {
        PV2NetPlayerAction? action = PV2NetManager.SendAccessoryTick(index, Time.Ticks);
        yield return Wait.Until(() => action is not { isWaiting: true });
        if (action is { isConfirmed: true }) Tick(index, action.seed);
        else _effectTimers[index].timeLeft = timeLeft;
    }

    void StepCueTimer(AnimationCueTimer timer)
    {
        AccessoryAnimationCue cue = timer.cue;
        if (timer.hasFired && cue.animationTriggerType == AccessoryEffectTriggerType.OnXSecondsElapsed) return;
        timer.timeLeft -= BattleClock.deltaTime;
        if (cue.playSoundEffect && !timer.hasSounded && timer.timeLeft <= cue.soundEffectPlayOffset)
        {
            timer.hasSounded = true;
            WXAudioManager.PlaySound(cue.soundEffectPath);
            if (cue.fadeOutMusicGroup) PauseMusic();
        }
        if (timer.timeLeft > 0) return;
        (timer.timeLeft, timer.hasFired, timer.hasSounded) = (cue.timerDuration, true, false);
        TriggerAnimation(cue);
    }

    sealed class ItemEffectTimer
    {
        public readonly RunningEffect running;
        public readonly float duration;
        public float timeLeft;
        public bool hasTicked;
        /// <summary>Waits for the other machine's answer.</summary>
        public Routine? asking;

        public ItemEffectTimer(RunningEffect running)
        {
            (this.running, duration) = (running, running.effect.timerDuration.GetRandomValue());
            timeLeft = running.effect.tickImmediately ? 0 : duration;
        }
    }

    sealed class AnimationCueTimer(AccessoryAnimationCue cue)
    {
        public readonly AccessoryAnimationCue cue = cue;
        public float timeLeft = cue.timerDuration;
        public bool hasFired, hasSounded;
    }
}
