namespace Figwick.Battle;

// From the press to the end of an ability. The battle waits while it takes effect.
public sealed partial class ActionMeter
{
    /// <summary>Seconds in which the player sees what an ability costs, before anything else moves.</summary>
    const float PauseForSpending = 0.5f;

    AbilityData? _lastAbilityUsed;
    AbilityScript? _playingScript;

    /// <summary>For a battle that is left: whatever is being cast, played or channeled lands no more.</summary>
    public void AbandonAbility()
    {
        StopAllRoutines();
        CleanUpScript();
        BreakOffChannel();
    }

    IEnumerator<Wait> PlayAbility(AbilityUse use, float castTime)
    {
        ChargeAccessory(use.position);
        if (castTime > 0) yield return StartRoutine(Cast(use, castTime));
        if (!use.isOff) yield return StartRoutine(TakeEffect(use));
    }

    static float DrawCastTime(AbilityUse use)
    {
        float castTime = use.castTime;
        if (use.figure.instantCastChance > 0 && Random.Value <= use.figure.instantCastChance) return 0;
        bool mayBeInstant = castTime > 0 && use.HasShinyEffect(AbilityShinyEffectType.InstantCast);
        return mayBeInstant && Random.Value <= use.ability.shinyEffect!.probability ? 0 : castTime;
    }

    IEnumerator<Wait> TakeEffect(AbilityUse use)
    {
        if (BattleController.isNetworkBattle) TakeCircumstances(use);
        AbilityUsed?.Invoke(this, use.figure, use.ability);
        // A channel pays as it goes.
        bool isFree = use.isChanneled || use.HasShinyEffect(AbilityShinyEffectType.NoBarCost);
        if (!isFree) SpendBar(use.position);
        if (!isFree && use.ability.pauseGameplayOnUse) yield return Wait.Seconds(PauseForSpending);

        bool isCharged = TrackAbilityCharge(use.figure, use.ability);
        AbilityScript script = isCharged ? AbilityScript.Make(use.ability) : new AbilityScript_Charge();
        _playingScript = script;
        script.Init(use.ability, use.caster, TargetOf(use), use.position);

        // The dice are put back when the ability is over, so that the battle goes on the same however often the ability has rolled them.
        ulong dice = Random.State;
        Random.Seed(use.seed);
        Routine playing = StartRoutine(script.Play());
        if (use.ability.pauseGameplayOnUse) yield return playing;
        BattleController battle = BattleController.instance!;
        yield return Wait.Until(() => !battle.playerBattleCamera.isPlaying && !battle.enemyBattleCamera.isPlaying);

        CleanUpScript();
        ForgetOldHack(use.figure);
        if (isCharged) ClearAbilityCharges(use.figure, use.ability);
        if (use.isChanneled) _channel = new(use, script as AbilityScript_Channeling);
        yield return battle.EndSharedAction();
        Random.State = dice;
        Finish(use);
        PlaceBattery();
        if (_channel is { } channel) yield return StartRoutine(RunChannel(channel));
    }

    void CleanUpScript()
    {
        _playingScript?.CleanUp();
        _playingScript = null;
    }

    BattleCharacter TargetOf(AbilityUse use) =>
        use.ability.targetCount == TargetCount.Self || use.ability.targetType == TargetType.Friendly ? use.caster : Side.other.character;

    void Finish(AbilityUse use)
    {
        AbilityFinished?.Invoke(this, use.figure, use.ability);
        // That may have been its last use. The bar alone doesn't tell: a free ability leaves it as it was.
        Updated?.Invoke(_fill / maxWidth);
        AbilityData ability = use.ability;
        bool stunsAgain = ability == _lastAbilityUsed
            && ability is { type: AbilityType.StatusEffect, statusEffect: StatusEffectName.ActionMeterDisabler };
        GameSettings settings = GameManager.instance.gameSettings;
        stunDurationFactor = stunsAgain || ability.secondaryStatusEffect == StatusEffectName.ActionMeterDisabler
            ? Math.Max(stunDurationFactor + settings.stunDurationReduction, settings.minStunDurationFactor) : 1;
        _lastAbilityUsed = ability;
    }
}
