namespace Figwick.Collection;

// Feeding the figure on the plate to Wubbet.
public sealed partial class CombineScreen
{
    /// <summary>Seconds until the figure is gone, and again until its shine has arrived.</summary>
    const float BiteTime = 1;

    PopupDialog? _warning;
    /// <summary>A feed that has begun, until the player's collection shows it.</summary>
    Meal? _meal;

    public bool showWarning = true;
    public LayeredController wubbetBurpAnimator;

    public void HandleCombineClicked()
    {
        if (_warning || rankUpSequenceActive || childCombineCharacter is not { } food) return;
        StartRoutine(showWarning ? ShowWarningDialog(food) : StartCombineRoutine(food));
    }

    IEnumerator<Wait> ShowWarningDialog(Character food)
    {
        string question = Texts.Get("FEEDTOWUBBET", arguments: [food.characterDefinition.displayName, food.level]);
        PopupDialog warning = _warning = PopupDialog.Show(question, Layer.UI3);
        yield return Wait.ForInactive(warning.Object);
        ReturnWarning();
        if (!warning.isConfirmed) yield break;
        StartRoutine(StartCombineRoutine(food));
        CommunicatorManager.instance.UpdateMissionWithTargetMessage("FeedWubbet", 1);
    }

    void ReturnWarning()
    {
        ObjectPool.PoolObject(_warning?.Object);
        _warning = null;
    }

    IEnumerator<Wait> StartCombineRoutine(Character food)
    {
        _meal = new(character!, food, previewPoints, CurrentRankShinyPointsNeeded());
        SetBusy(true);
        PlayEating(TierOf(food));
        yield return Wait.Seconds(BiteTime);

        slotChip.SetActive(false);
        Swallow();
        yield return Wait.Seconds(BiteTime);

        currentPoints = Math.Min(CurrentRankShinyPointsNeeded(), previewPoints);
        wubbetSleepParticle.Rate = 1;
        slotAnimator.Play("empty");
        if (character!.shinyRank > startingRank) yield return StartRoutine(RankUp());
        SetBusy(false);
    }

    void PlayEating(int tier)
    {
        feedButton.Object.SetActive(false);
        CityCharacter.Lines?.enhanceFeedClipSet.SayRandom();
        WXAudioManager.PlaySound($"{Sounds}burplevel{tier + 1}");
        wubbetBurpAnimator.PlayFromFrame($"burp{tier + 1}", 0, clearQueue: true);
        wubbetAnimator.PlayFromFrame("combine", 0, clearQueue: true);
        wubbetAnimator.AddToQueue("sleep");
        slotAnimator.Play("combinescreen_fig_suckup");
    }

    /// <summary>
    /// Takes the figure and gives its points in one step, so that no save has one without the other. Also when the feed is cut off.
    /// </summary>
    void Swallow()
    {
        if (_meal is not var (enhanced, food, points, needed)) return;
        _meal = null;
        bool ranksUp = points >= needed;
        enhanced.shinyPoints = ranksUp ? points - needed : points;
        if (ranksUp) enhanced.shinyRank++;
        player!.RemoveCharacterFromAll(food);
        if (VorlanTowerController.instance) Tower.characterSelect.ForceUpdatePageControllerList();

        if (ranksUp) CommunicatorManager.instance.UpdateMissionWithTargetMessage("EnhanceFig", 1);
        if (enhanced.shinyRank == MaxRank) AchievementsDatabase.UnlockAchievementId("PV2_SECONDSFORWUBBET", 0, 0);
        player.Save();
    }

    /// <param name="Points">What the enhanced figure has with this meal, before a new rank takes its share.</param>
    sealed record Meal(Character Enhanced, Character Food, int Points, int Needed);
}
