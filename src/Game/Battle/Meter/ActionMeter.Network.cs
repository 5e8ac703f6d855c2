using ActionType = Figwick.Versus.PV2NetPlayerAction.ActionType;

namespace Figwick.Battle;

// Over the network nothing begins before the other player's machine has agreed.
public sealed partial class ActionMeter
{
    bool _isCastAsked;
    /// <summary>Both machines agree that the cast is over.</summary>
    bool _isCastAgreed;

    /// <summary>The other player's ability, as it began on their machine.</summary>
    /// <param name="isCast">It takes its time, and only their machine can end that.</param>
    internal void PlayForOpponent(AbilityButton button, bool isCast, float damageFactor, float ripeTime)
    {
        var use = new AbilityUse(button, character!) { damageFactor = damageFactor, ripeTime = ripeTime };
        StartRoutine(PlayAbility(use, isCast ? Math.Max(use.castTime, float.Epsilon) : 0));
    }

    /// <inheritdoc cref="PlayForOpponent"/>
    internal void FinishNetworkCasting(float damageFactor, float ripeTime)
    {
        if (_cast is not { } use) return;
        use.damageFactor = damageFactor;
        use.ripeTime = ripeTime;
        _isCastAgreed = true;
    }

    void AskToPlay(AbilityUse use, float castTime) => BattleController.instance!.AskForPlayer(ActionType.BattleDecision, () =>
    {
        if (character == use.caster) StartRoutine(PlayAbility(use, castTime));
    }, Describe(use, isCast: castTime > 0));

    /// <summary>Asked again and again, as long as the other machine refuses.</summary>
    void AskToFinishCast(AbilityUse use)
    {
        if (_isCastAsked) return;
        _isCastAsked = true;
        PV2NetManager.Ask(ActionType.CastFinished, isConfirmed =>
        {
            if (_cast == use)
            {
                _isCastAsked = false;
                _isCastAgreed = isConfirmed;
            }
        }, Describe(use, isCast: false));
    }

    /// <summary>
    /// Tells the other machine what is used, and what changes its damage from moment to moment, so that it hits as hard on both.
    /// </summary>
    object[] Describe(AbilityUse use, bool isCast)
    {
        use.damageFactor = use.figure.finalDamageMultiplier;
        use.ripeTime = RemoteBomb.Of(use.figure)?.timeElapsed ?? 0;
        return [use.ability.uid, isCast, progress, use.damageFactor, use.ripeTime];
    }

    static void TakeCircumstances(AbilityUse use)
    {
        use.figure.finalDamageMultiplier = use.damageFactor;
        RemoteBomb.Of(use.figure)?.timeElapsed = use.ripeTime;
    }

    /// <summary>
    /// A hack may end while both machines are still agreeing on a blow. Its factor then counts for that blow, and is forgotten afterwards.
    /// </summary>
    void ForgetOldHack(Character figure)
    {
        if (!HasStatusEffect<ActionMeterHack>()) figure.finalDamageMultiplier = 1;
    }
}
