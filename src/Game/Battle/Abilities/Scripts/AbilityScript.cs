namespace Figwick.Battle;

/// <summary>
/// Plays one use of an ability. The meter makes it, binds it, runs it, and cleans up after it; in between it mostly waits for
/// the moments that the caster's animation tells of. Content names its class.
/// </summary>
public abstract partial class AbilityScript
{
    protected AbilityData abilityData { get; private set; }
    protected BattleCharacter caster { get; private set; }
    /// <summary>Whoever stands in front on the target's side, also after a swap.</summary>
    protected BattleCharacter target { get; set; }
    protected BattleSide casterSide { get; private set; }
    protected BattleSide targetSide { get; private set; }
    /// <summary>The meter that the ability works on: the caster's own, unless it is aimed at the enemy.</summary>
    protected ActionMeter targetMeter { get; private set; }
    /// <summary>The button's place, in percent of the bar. Every range of the ability is read there.</summary>
    protected int abilityPosition { get; private set; }
    protected bool isAbilityShiny { get; private set; }

    static BattleController Battle => BattleController.instance!;

    /// <summary>A new one of the class that the ability names.</summary>
    public static AbilityScript Make(AbilityData ability)
    {
        string name = string.IsNullOrEmpty(ability.scriptName) ? nameof(AbilityScript_Default) : ability.scriptName;
        AbilityScript? script = Resources.Make<AbilityScript>(name);
        if (script is null) Log.Error("The specified ability script does not exist, so falling back to the default");
        script ??= new AbilityScript_Default();
        script.abilityData = ability;
        return script;
    }

    public void Init(AbilityData abilityData, BattleCharacter caster, BattleCharacter target, int abilityPosition)
    {
        this.abilityData = abilityData;
        this.caster = caster;
        this.target = target;
        this.abilityPosition = abilityPosition;
        casterSide = Battle.SideOf(caster);
        targetSide = Battle.SideOf(target);
        targetMeter = (abilityData.targetType == TargetType.Enemy ? casterSide.other : casterSide).meter;
        PlaySounds();
        Listen();
        isAbilityShiny = caster.character!.IsAbilityShiny(abilityData);
        if (FiresShinyEffect(AbilityShinyEffectTriggerType.OnInit)) ProcessShinyEffect();
    }

    public virtual IEnumerator<Wait> Play() => PlayAnimation(pause: 0.1f);

    /// <summary>Called once both sides' cameras have come to rest, or when the ability is cut off.</summary>
    public virtual void CleanUp()
    {
        targetMeter.CharacterChanged -= HandleCharacterChanged;
        caster.animatorEventListener.EventTriggered -= HandleEventTriggered;
        caster.extrasAnimatorEventListener?.EventTriggered -= HandleExtrasEventTriggered;
        StopStagingTeam(casterSide.camera);
    }

    // Called for the events of the caster's animation, and for those of the things that the caster carries along.
    protected virtual void HandleEventTriggered(AnimationEvent evt) { }
    protected virtual void HandleExtrasEventTriggered(AnimationEvent evt) { }

    /// <summary>The caster plays the state, and so does its side's camera.</summary>
    protected void PlayState(string stateName)
    {
        caster.Play(stateName, isAbilityAnimation: true);
        casterSide.camera.Play(stateName, isAbilityAnimation: true);
    }

    /// <summary>
    /// Plays an animation whose events say when the ability takes effect. Without an animation it takes effect between two pauses.
    /// </summary>
    protected IEnumerator<Wait> PlayAnimation(float pause)
    {
        if (states.Length > 0)
        {
            PlayState(state);
            yield break;
        }
        yield return Wait.Seconds(pause);
        ProcessAbility();
        yield return Wait.Seconds(pause);
    }

    /// <summary>Events may have an argument: "hit:shake".</summary>
    protected static (string What, string Argument) Split(AnimationEvent evt)
    {
        string[] parts = evt.Text.Split(':');
        return (parts[0], parts.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>Events tell how long something takes in frames.</summary>
    protected static float SecondsOf(AnimationEvent evt) => evt.Whole / 60f;

    /// <summary>A part of what the caster carries along for its animations.</summary>
    protected SceneObject? FindExtra(string name) => caster.extrasAnimator?.Object.FindDescendant(name);

    protected void ShakeCamera(float strength) => ShakeCamera(strength, strength + 0.1f);

    protected void ShakeCamera(float strength, float seconds)
    {
        SceneObject rig = casterSide.camera.Object;
        Tween.Complete(rig);
        rig.ShakePosition(seconds, new(strength), vibrato: 35, randomness: 70);
    }

    void PlaySounds()
    {
        bool needsCharges = abilityData.numChargesRequired > 0;
        if (needsCharges) WXAudioManager.PlaySound(abilityData.castSoundPath, abilityData.castSoundDelay);
        if (!needsCharges || casterSide.meter.GetAbilityChargeCount(caster.character!, abilityData) == abilityData.numChargesRequired)
            WXAudioManager.PlaySound(abilityData.soundPath ?? "", abilityData.soundDelay);

        if (abilityData.voSoundPaths.Count == 0 || Random.Value >= abilityData.voSoundProbability) return;
        int voice = Random.Range(0, abilityData.voSoundPaths.Count);
        WXAudioManager.PlaySound(
            abilityData.voSoundPaths[voice], abilityData.voSoundDelays.ElementAtOrDefault(voice), WXAudioManager.VOICEOVER_GROUP);
    }

    void Listen()
    {
        targetMeter.CharacterChanged += HandleCharacterChanged;
        caster.animatorEventListener.EventTriggered += HandleEventTriggered;
        caster.extrasAnimatorEventListener?.EventTriggered += HandleExtrasEventTriggered;
        StageTeam(casterSide.camera);
    }

    void HandleCharacterChanged()
    {
        if (targetMeter.character) target = targetMeter.character;
    }
}
