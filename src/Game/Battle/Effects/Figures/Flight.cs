namespace Figwick.Battle;

/// <summary>
/// Lifts a figure out of reach of single hits and of most debuffs. It lands when its time is up or it leaves; a team attack makes it
/// fall, and it comes down by itself for any other ability but a channel.
/// </summary>
public sealed class Flight(
    Character character, ActionMeter actionMeter, BattleCamera targetCamera, int flightAbilityUID, float duration,
    Accessory? casterAccessory) : FigureStatusEffect(character, actionMeter, duration, casterAccessory)
{
    public const string Landing = "flight outro";
    /// <summary>
    /// A flying figure plays an ability in a state of its own, whose name has this before that of the ability's animation.
    /// </summary>
    const string VariantPrefix = "flight ";
    const float CameraTime = 0.5f;

    bool _isExiting;
    Routine? _landing;
    AbilityHold? _hold;

    /// <summary>The figure is high enough for cameras to look up to it.</summary>
    public bool allowFlightCameraOffset { get; private set; }

    protected override bool holdsStill => _isExiting || base.holdsStill;

    /// <summary>The figure is out of reach of that hit, and so is whatever shields it.</summary>
    public static bool Evades(Character figure, DamageResult hit) =>
        figure.HasStatusEffect<Flight>()
        && hit is { isCutenessDamage: false, abilityData: not { targetCount: TargetCount.All } } && hit.source != figure;

    /// <summary>In place of removing it: the figure lands as if its time were up.</summary>
    public void CleanseFlight() => RunOut();

    public override bool Refuse(StatusEffect effect)
    {
        bool reachesFlier = effect is ActionMeterSpeedModifier or AttackDrone or Poison or AbilityBlocker or RemoteBomb;
        if (effect.type != StatusEffectType.Debuff || reachesFlier || !model) return false;
        effect.Remove();
        BattleDisplayManager.instance.ShowWord("MISS", model);
        return true;
    }

    public override void Expire() => ForceEndFlightSquence(allowChangingBattleWaitingState: true);

    /// <summary>It lands, and the effect ends with that.</summary>
    /// <param name="allowChangingBattleWaitingState">Lands once the battle is free; false lands at once, for whoever keeps the battle
    /// waiting.</param>
    public void ForceEndFlightSquence(bool allowChangingBattleWaitingState)
    {
        if (!allowChangingBattleWaitingState) _landing ??= battle.StartRoutine(Land());
        else if (!_isExiting) battle.PlayInterlude(Land(), isWanted: () => !isRemoved);
        _isExiting = true;
    }

    protected override void InitEffect()
    {
        Log.Info("Flight Init effect");
        base.InitEffect();
        character.IncomingDamage += HandleIncomingDamage;
        character.DamageReceived += HandleDamageReceived;
        character.StatusEffectAdded += HandleStatusEffectAdded;
        actionMeter.StatusEffectAdded += HandleStatusEffectAdded;
        actionMeter.AbilityUsed += HandleAbilityUsed;
        actionMeter.AbilityFinished += HandleAbilityFinished;
        targetCamera.AbilityAnimationPlayed += HandleCameraAbilityAnimationPlayed;
        _hold = new(actionMeter, flightAbilityUID);
    }

    protected override void RemoveEffect()
    {
        Log.Info("Remove Flight Effect");
        base.RemoveEffect();
        character.IncomingDamage -= HandleIncomingDamage;
        character.DamageReceived -= HandleDamageReceived;
        character.StatusEffectAdded -= HandleStatusEffectAdded;
        actionMeter.StatusEffectAdded -= HandleStatusEffectAdded;
        actionMeter.AbilityUsed -= HandleAbilityUsed;
        actionMeter.AbilityFinished -= HandleAbilityFinished;
        targetCamera.AbilityAnimationPlayed -= HandleCameraAbilityAnimationPlayed;
        _landing?.Stop();
        _hold?.Dispose();
    }

    protected override void ShowOn(BattleCharacter shown)
    {
        shown.AbilityAnimationPlayed += HandleAbilityAnimationPlayed;
        SetAloft(true);
    }

    protected override void HideOn(BattleCharacter shown)
    {
        shown.AbilityAnimationPlayed -= HandleAbilityAnimationPlayed;
        SetAloft(false);
    }

    void SetAloft(bool isAloft)
    {
        if (isAloft == allowFlightCameraOffset) return;
        allowFlightCameraOffset = isAloft;
        model?.ShowFlying(isAloft);
        targetCamera.UpdateCameraOffsetPosition(CameraTime, force: false);
    }

    IEnumerator<Wait> Land()
    {
        SetAloft(false);
        yield return Wait.Frame;
        BattleCharacter? flier = model;
        if (flier)
        {
            string playing = flier.animator.CurrentState;
            string landing = actionMeter.isChanneling && playing.Contains("loop") ? playing.Replace("loop", "exit") : Landing;
            flier.Play(landing, isAbilityAnimation: false);
            targetCamera.Play(landing, isAbilityAnimation: false);
            yield return Wait.Frame;
            yield return Wait.Until(() => !flier.IsPlaying(landing));
        }
        Remove();
    }

    void HandleIncomingDamage(DamageResult hit)
    {
        if (Evades(character, hit)) hit.isDodged = hit.useMissedMessage = true;
    }

    void HandleDamageReceived(DamageResult hit)
    {
        if (hit.isDodged || hit.damage < 1) return;
        if (hit.abilityData is not null) Remove();
        else ForceEndFlightSquence(allowChangingBattleWaitingState: true);
    }

    void HandleStatusEffectAdded(StatusEffect effect) => Refuse(effect);

    void HandleAbilityAnimationPlayed(string state) => model?.Play(VariantPrefix + state, isAbilityAnimation: false);
    void HandleCameraAbilityAnimationPlayed(string state) => targetCamera.Play(VariantPrefix + state, isAbilityAnimation: false);

    void HandleAbilityUsed(ActionMeter meter, Character caster, AbilityData ability)
    {
        if (BringsDown(caster, ability)) SetAloft(false);
    }

    void HandleAbilityFinished(ActionMeter meter, Character caster, AbilityData ability)
    {
        Log.Info($"Handle Ability Finished while in Flight, potentially removing it, {ability.abilityName}");
        if (!BringsDown(caster, ability)) return;
        Log.Info("\t Handle Ability Finished while in Flight, WILL REMOVE FLIGHT EFFECT!");
        Remove();
    }

    bool BringsDown(Character caster, AbilityData ability) =>
        caster == character && ability.uid != flightAbilityUID && ability.channelingData.speed <= 0;
}
