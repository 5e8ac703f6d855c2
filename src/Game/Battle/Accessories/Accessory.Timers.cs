/*
 * Counts down a timer for each timed effect and each timed animation cue. StartTimers builds both
 * lists, and the step methods take BattleClock.deltaTime off a timer and act when nothing is left.
 * Outside network battles that leads straight to Tick or TriggerAnimation. In a network battle the
 * owner's side sends an index instead, and PrepareTick and PrepareScene turn such an index into an
 * action, or null.
 */
namespace Figwick.Battle;

// What an accessory does after so many seconds, once or again and again. Over the network its owner's machine says when effects are due,
// and the other one must agree.
public sealed partial class Accessory
{
    List<ItemEffectTimer> _effectTimers = [];
    List<AnimationCueTimer> _cueTimers = [];

    /// <summary>
    /// What the other player's machine asks this accessory to do. None when the accessory isn't at work, or has nothing with that index.
    /// </summary>
    internal Action? PrepareTick(int index) => isAtWork && _effects.ElementAtOrDefault(index) is { } running ? () => Tick(running) : null;

    /// <inheritdoc cref="PrepareTick"/>
    internal Action? PrepareScene(int index) =>
        isAtWork && accessoryItemDef.animationCues.ElementAtOrDefault(index) is { triggerBattleWait: true } cue
            ? () => TriggerAnimation(cue) : null;

    /// <summary>
    /// An agreed tick can arrive late, so isAtWork is asked again here.
    /// </summary>
    void Tick(RunningEffect running)
    {
        if (isAtWork) Apply(running);
    }

    static bool IsTimed(AccessoryEffectTriggerType trigger) =>
        trigger is AccessoryEffectTriggerType.EveryXSeconds or AccessoryEffectTriggerType.OnXSecondsElapsed;

    /// <summary>
    /// The timers point at entries of _effects, which must therefore be filled before. New timers
    /// replace the old ones, which is how a late answer to an old timer is recognised.
    /// </summary>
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
        // The countdown stands still while the owner's side casts or channels, so the effect is
        // delayed and not lost.
        if (effect.effectType == ModChipEffectType.ActionMeter && (_side.meter.isCasting || _side.meter.isChanneling)) return;

        float before = timer.timeLeft;
        timer.timeLeft -= BattleClock.deltaTime;
        string state = ForSide(effect.animationName, effect.animationNameEnemy);
        if (state != "" && timer.timeLeft <= effect.animationPlayOffset)
            accessoryBattleItem.PlayAnimation(state, allowBattleWaitingPause: true, forcePlay: false);
        if (timer.timeLeft > 0 || timer.isAsked) return;

        // Time beyond zero is dropped: with a duration of 2, a timer at -0.01 goes back to 2, not
        // to 1.99.
        timer.timeLeft = timer.duration;
        if (!BattleController.isNetworkBattle)
        {
            timer.hasTicked = true;
            Tick(timer.running);
        }
        else if (isPlayer) AskToTick(timer, before);
    }

    /// <param name="timeLeft">Where the timer goes back to if the other machine refuses, so that it is asked once more.</param>
    void AskToTick(ItemEffectTimer timer, float timeLeft)
    {
        timer.isAsked = true;
        // The index sent at the end is looked up in _effects by PrepareTick, so both machines need
        // the same order of effects. The timer runs on during the wait, but isAsked keeps it from
        // asking twice.
        PV2NetManager.Ask(PV2NetPlayerAction.ActionType.AccessoryTick, isConfirmed =>
        {
            timer.isAsked = false;
            // The time from before the last step brings the timer to the brink again: from 0.01, a
            // step of 0.02 asks anew.
            if (!isConfirmed) timer.timeLeft = timeLeft;
            // The accessory may have been activated anew meanwhile.
            else if (_effectTimers.Contains(timer))
            {
                timer.hasTicked = true;
                Tick(timer.running);
            }
        }, _effects.IndexOf(timer.running));
    }

    void StepCueTimer(AnimationCueTimer timer)
    {
        AccessoryAnimationCue cue = timer.cue;
        if (timer.hasFired && cue.animationTriggerType == AccessoryEffectTriggerType.OnXSecondsElapsed) return;
        timer.timeLeft -= BattleClock.deltaTime;
        // The sound runs ahead of the cue: with a duration of 5 and an offset of 1 it starts after
        // 4 seconds. hasSounded keeps it from starting again in the next frame.
        if (cue.playSoundEffect && !timer.hasSounded && timer.timeLeft <= cue.soundEffectPlayOffset)
        {
            timer.hasSounded = true;
            WXAudioManager.PlaySound(cue.soundEffectPath);
            if (cue.fadeOutMusicGroup) PauseMusic();
        }
        if (timer.timeLeft > 0) return;
        timer.timeLeft = cue.timerDuration;
        timer.hasFired = true;
        timer.hasSounded = false;
        // Only cues that make the battle wait need agreement; others run by each machine's own
        // timer.
        if (!BattleController.isNetworkBattle || !cue.triggerBattleWait) TriggerAnimation(cue);
        else if (isPlayer)
            _battle.AskUntilAgreed(
                PV2NetPlayerAction.ActionType.AccessoryScene, () => TriggerAnimation(cue), isWanted: () => isAtWork,
                accessoryItemDef.animationCues.IndexOf(cue));
    }

    sealed class ItemEffectTimer
    {
        public readonly RunningEffect running;
        public readonly float duration;
        public float timeLeft;
        public bool hasTicked;
        /// <summary>Waits for the other machine's answer.</summary>
        public bool isAsked;

        public ItemEffectTimer(RunningEffect running)
        {
            this.running = running;
            // The duration is drawn once and used for each restart. With tickImmediately the first
            // step already finds no time left.
            duration = running.effect.timerDuration.GetRandomValue();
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
