namespace Figwick.Battle;

// A cast takes its time. Whoever hurts or stuns the figure meanwhile breaks it off, and its part of the bar is lost.
public sealed partial class ActionMeter
{
    InterruptResult? _interrupt;

    AbilityUse? _cast;

    public bool isCasting => _cast is not null;
    public AbilityData? castingAbility => _cast?.ability;

    IEnumerator<Wait> Cast(AbilityUse use, float castTime)
    {
        BattleSide side = Side;
        BeginCast(use, side);
        try
        {
            float fullWidth = maxWidth * use.position * 0.01f;
            do
            {
                yield return Wait.Frame;
                // What both machines have agreed on waits for nothing that holds up only one of them.
                if (!isPaused || _isCastAgreed) StepCast(use, castTime, fullWidth);
            }
            while (_interrupt is null && !HasLostCaster(use) && !IsCastOver(use, fullWidth));
        }
        finally
        {
            EndCast(use, side);
        }
        if (_interrupt is not null && character == use.caster) BreakOff(use, _interrupt);
        else if (HasLostCaster(use)) use.isOff = true;
    }

    void StepCast(AbilityUse use, float castTime, float fullWidth)
    {
        // A hit that doesn't break off the cast still ends the caster's pose.
        if (use.caster.animator.IsName("idle")) PlayGesture(use);
        fillCastSprite.Width = Math.Min(fillCastSprite.Width + fullWidth / castTime * BattleClock.deltaTime, fullWidth);
    }

    /// <summary>The caster has fallen or left, which ends even a cast that no hit can break off.</summary>
    bool HasLostCaster(AbilityUse use) => use.figure.isDead || character != use.caster;

    bool IsCastOver(AbilityUse use, float fullWidth)
    {
        // Both sides' casts may be due when the opponent of a network battle leaves: the second one waits for the first one's ability.
        bool isDue = !isPaused && fillCastSprite.Width >= fullWidth;
        if (!BattleController.isNetworkBattle) return isDue;
        if (isDue && !_isCastAgreed && Side.isPlayer) AskToFinishCast(use);
        return _isCastAgreed;
    }

    void BeginCast(AbilityUse use, BattleSide side)
    {
        _cast = use;
        _interrupt = null;
        _isCastAsked = _isCastAgreed = false;
        fillCastSprite.Width = 0;
        fillCastSprite.Object.SetActive(true);
        side.portraits.Hold(this);
        if (side.isPlayer) Player.instance.SetTrigger("AbilityCast");
        CastStarted?.Invoke(this);
        CastStartedAbility?.Invoke(this, use.button);
        PlayCastSounds(use.ability);
        if (!use.HasShinyEffect(AbilityShinyEffectType.IgnoreInterrupt)) use.figure.InterruptReceived += HandleInterruptReceived;
        PlayGesture(use);
    }

    // Also called when the meter is switched off in the middle of a cast.
    void EndCast(AbilityUse use, BattleSide side)
    {
        _cast = null;
        fillCastSprite.Object.SetActive(false);
        use.figure.InterruptReceived -= HandleInterruptReceived;
        side.portraits.Release(this);
        if (side.isPlayer) Player.instance.UnsetTrigger("AbilityCast");
    }

    void BreakOff(AbilityUse use, InterruptResult interrupt)
    {
        use.isOff = true;
        // A hit has an animation of its own.
        if (!interrupt.isCausedByDamage) use.caster.Play("idle", isAbilityAnimation: false);
        LoseBar(use.position);
    }

    void HandleInterruptReceived(InterruptResult result)
    {
        if (result.isInterrupted) _interrupt ??= result;
    }

    static void PlayGesture(AbilityUse use) => use.caster.Play($"{use.ability.animName} cast intro", isAbilityAnimation: true);

    static void PlayCastSounds(AbilityData ability)
    {
        PlaySound(ability.castSoundPath, delay: ability.castSoundDelay);
        if (ability.castVOSoundPaths.Count == 0 || Random.Value >= ability.castVOSoundProbability) return;
        int line = Random.Range(0, ability.castVOSoundPaths.Count);
        PlaySound(ability.castVOSoundPaths[line], WXAudioManager.VOICEOVER_GROUP, ability.castVOSoundDelays.ElementAtOrDefault(line));
    }
}
