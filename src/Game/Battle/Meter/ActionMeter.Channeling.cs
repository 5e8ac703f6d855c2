namespace Figwick.Battle;

// A channel takes all that the bar holds, and acts again and again while that drains. The battle goes on meanwhile: whoever hurts or
// stuns the figure breaks it off, and the rest is lost. The figure shows it by three states: NAME, which leads on to "NAME loop", and
// "NAME outro".
public sealed partial class ActionMeter
{
    Channel? _channel;

    public bool isChanneling => _channel is not null;
    public AbilityData? channelingAbility => _channel?.use.ability;

    // Without a channel these three do nothing.
    public void ChannelingTick()
    {
        if (_channel is not { canTick: true } channel || _interrupt is not null) return;
        if (!channel.script!.Tick()) _interrupt = new(isInterrupted: true, isCausedByDamage: false);
        else if (channel.script.isTargetDead) FinishChannel(widthLeft: channel.progress.Width);
    }

    public void ChannelingNextStep() => _channel?.NextStep();
    public void ChannelingExpire() => FinishChannel(widthLeft: 0);

    IEnumerator<Wait> RunChannel(Channel channel)
    {
        BattleController battle = BattleController.instance!;
        (AbilityUse use, BattleSide side) = (channel.use, Side);
        BeginChannel(channel, side);
        try
        {
            if (channel.canTick) channel.progress.StepTime = channel.step.abilityEffectTickRate;
            else FinishChannel(widthLeft: 0);
            while (_channel == channel)
            {
                yield return Wait.Frame;
                if (_interrupt is not null || HasLostCaster(use) || battle.battleEnded) break;
                if (_channel == channel && !battle.waiting && !isPaused) StepChannel(channel);
            }
        }
        finally
        {
            BreakOffChannel();
            use.figure.InterruptReceived -= HandleInterruptReceived;
            side.portraits.Release(channel);
            if (side.isPlayer) Player.instance.UnsetTrigger("AbilityChannel");
            ChannelFinished?.Invoke(use.ability, use.figure);
        }
    }

    void BeginChannel(Channel channel, BattleSide side)
    {
        AbilityUse use = channel.use;
        _interrupt = null;
        side.portraits.Hold(channel);
        if (side.isPlayer) Player.instance.SetTrigger("AbilityChannel");
        ChannelStarted?.Invoke(use.ability, use.figure);
        PlayCastSounds(use.ability);
        fillChannelSprite.Width = channel.progress.Width = Math.Max(0, _fill);
        ShowChannel(true);
        if (!use.HasShinyEffect(AbilityShinyEffectType.IgnoreInterrupt)) use.figure.InterruptReceived += HandleInterruptReceived;
    }

    void StepChannel(Channel channel)
    {
        AbilityUse use = channel.use;
        string start = use.ability.animName ?? "";
        // A hit that doesn't break off the channel still ends the caster's pose.
        if (use.caster.animator.IsName("idle")) use.caster.Play(start, isAbilityAnimation: true);
        if (use.caster.animator.IsName(start)) return;

        Channel.Progress before = channel.progress;
        float seconds = BattleClock.deltaTime;
        if (RunsOver(ref channel.progress.TickTime, seconds, channel.step.abilityEffectTickRate))
        {
            if (BattleController.isNetworkBattle) AskToTick(channel, before);
            else ChannelingTick();
            if (_channel != channel || _interrupt is not null) return;
        }
        if (!channel.isAtLastStep && RunsOver(ref channel.progress.StepTime, seconds, channel.step.duration))
        {
            if (BattleController.isNetworkBattle)
                AskFor(PV2NetPlayerAction.ActionType.ChannelingNextStep, ChannelingNextStep, channel, before);
            else ChannelingNextStep();
        }
        channel.progress.Width -= GetDrainSpeed(use) * seconds;
        fillChannelSprite.Width = Math.Max(0, channel.progress.Width);
        if (channel.progress.Width > 0) return;
        if (BattleController.isNetworkBattle) AskFor(PV2NetPlayerAction.ActionType.ChannelingExpire, ChannelingExpire, channel, before);
        else ChannelingExpire();
    }

    /// <summary>A timer that has reached its limit begins again.</summary>
    static bool RunsOver(ref float timer, float seconds, float limit)
    {
        timer += seconds;
        if (timer < limit) return false;
        timer = 0;
        return true;
    }

    /// <summary>What would fill the bar faster lets a channel last longer.</summary>
    float GetDrainSpeed(AbilityUse use) =>
        Math.Max(0, use.ability.channelingData.speed - fillSpeedBonus) * (2 - fillSpeedFactor) * use.figure.channelTimeModifier;

    void FinishChannel(float widthLeft)
    {
        if (_channel is not { use: var use }) return;
        CloseChannel(widthLeft);
        if (use.figure.isAlive) use.caster.Play($"{use.ability.animName} outro", isAbilityAnimation: true);
    }

    void BreakOffChannel()
    {
        if (_channel is not { use: var use }) return;
        CloseChannel(widthLeft: 0);
        // Most hits bring a pose of their own, but poison doesn't.
        Animator body = use.caster.animator;
        body.Apply();
        if (body.CurrentState.StartsWith($"{use.ability.animName} ") || body.IsName(use.ability.animName ?? ""))
            use.caster.Play("idle", isAbilityAnimation: false);
    }

    void CloseChannel(float widthLeft)
    {
        _channel = null;
        progress = Math.Max(0, widthLeft) / maxWidth;
        ShowChannel(false);
    }

    void ShowChannel(bool isShown)
    {
        fillChannelSprite.Object.SetActive(isShown);
        fillSprite.Object.SetActive(!isShown);
        foreach (AbilityButton button in abilityButtons) button.ShowColors();
    }
}
