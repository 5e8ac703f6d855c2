using System.Diagnostics.CodeAnalysis;

namespace Figwick.Spare;

/// <summary>An ability that takes its time is explained in the middle of its first use.</summary>
public sealed class Tutorial_Battle_CastAbility : Component
{
    const string DoneTrigger = "tutorialCastAbility";

    /// <summary>The trigger that the player must have before the lesson may come.</summary>
    public string triggerRequired = "";
    /// <summary>The scene's, if not set.</summary>
    [AllowNull] public BattleController battleController;

    protected override void OnStart()
    {
        battleController ??= BattleController.instance!;
        if (Player.instance.HasTriggered(DoneTrigger) || triggerRequired != "" && !Player.instance.HasTriggered(triggerRequired)) Destroy();
        else battleController.playerActionMeter.CastStartedAbility += HandleCastStartedAbility;
    }

    protected override void OnDestroyed() => battleController?.playerActionMeter.CastStartedAbility -= HandleCastStartedAbility;

    void HandleCastStartedAbility(ActionMeter meter, AbilityButton button)
    {
        meter.CastStartedAbility -= HandleCastStartedAbility;
        StartRoutine(WaitForHalfCast(meter, button));
    }

    IEnumerator<Wait> WaitForHalfCast(ActionMeter meter, AbilityButton button)
    {
        using Loan loan = new(DoneTrigger);
        loan.StopOpponent(battleController);
        float half = meter.maxWidth * button.position * 0.01f / 2;
        yield return Wait.Until(() => meter.fillCastSprite.Width >= half || !meter.isCasting);
        if (!meter.isCasting)
        {
            // The ability was broken off, so the next one is explained instead.
            meter.CastStartedAbility += HandleCastStartedAbility;
            yield break;
        }
        using (loan.StopBattle())
        {
            foreach (string textKey in (string[])["PURPLECHARGE", "PURPLECHARGE2"])
            {
                TutorialPopup words = loan.ShowPopup(
                    textKey, () => meter.fillCastSprite.Object.Position + new Vector3(meter.fillCastSprite.Width, 10, 0));
                yield return Wait.ForTap();
                loan.Return(words);
            }
        }
        yield return Wait.Until(() => !meter.isCasting);
        Player.instance.SetTrigger(DoneTrigger);
    }
}
