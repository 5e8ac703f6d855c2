namespace Figwick.Battle;

/// <summary>
/// Plays one use of an ability. The meter makes it, binds it, runs it, and cleans up after it; in between it mostly waits for
/// the moments that the caster's animation tells of. Content names its class.
/// </summary>
public abstract partial class AbilityScript
{
    /// <summary>The chip that makes its wearer's stuns last longer.</summary>
    public const int MODCHIP_SIMPLY_STUNNING_UID = 31;

    protected AbilityData abilityData { get; private set; }
    protected BattleCharacter caster { get; private set; }
    /// <summary>Whoever stands for the other side, if that changes meanwhile.</summary>
    protected BattleCharacter target { get; set; }
    protected BattleSide casterSide { get; private set; }
    protected BattleSide targetSide { get; private set; }
    /// <summary>The meter that the ability works on: the caster's own, unless it is aimed at the enemy.</summary>
    protected ActionMeter targetMeter { get; private set; }
    /// <summary>The button's place, in percent of the bar. Every range of the ability is read there.</summary>
    protected int abilityPosition { get; private set; }
    protected bool isAbilityShiny { get; private set; }
    /// <summary>Those who stand beside the target while an ability strikes the whole team.</summary>
    protected List<BattleCharacter> otherTargetCharacters { get; } = [];

    /// <summary>A new one of the class that an ability names.</summary>
    public static AbilityScript Make(string? scriptName)
    {
        if (string.IsNullOrEmpty(scriptName)) return new AbilityScript_Default();
        if (Resources.Make<AbilityScript>(scriptName) is { } script) return script;
        Log.Error("The specified ability script does not exist, so falling back to the default");
        return new AbilityScript_Default();
    }

    public void Init(AbilityData abilityData, BattleCharacter caster, BattleCharacter target, int abilityPosition) =>
        throw new NotSupportedException("comes with the ability scripts");

    public abstract IEnumerator<Wait> Play();

    /// <summary>Once both sides' cameras have come to rest.</summary>
    public virtual void CleanUp() => throw new NotSupportedException("comes with the ability scripts");

    // What the animations of the caster's body, face and extras tell.
    protected virtual void HandleEventTriggered(AnimationEvent evt) { }
    protected virtual void HandleFaceEventTriggered(AnimationEvent evt) { }
    protected virtual void HandleExtrasEventTriggered(AnimationEvent evt) { }
}
