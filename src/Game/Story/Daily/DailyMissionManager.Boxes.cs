namespace Figwick.Story;

// A box pays when its mission is collected, and is saved with it. The track only shows that, as soon as the player is in a city.
public sealed partial class DailyMissionManager
{
    /// <summary>What boxes have paid since the track last revealed one, and what missions have paid by themselves at midnight.</summary>
    public List<Prize> unseenPrizes { get; } = [];

    /// <summary>A full track is empty again when the next day's mission comes.</summary>
    /// <param name="isRevealing">The newest box is about to be ticked, so a full track is still full.</param>
    public int CountFilledBoxes(bool isRevealing)
    {
        int filled = Player.playerStats.numDailyMissionsCompleted % DailyMissionRewards.BoxCount;
        bool wasLastToday = Player.lastCompletedDailyMission is { } last
            && last.startDateTime.Date == currentDailyMission?.startDateTime.Date;
        return filled == 0 && (isRevealing || wasLastToday) ? DailyMissionRewards.BoxCount : filled;
    }

    /// <param name="number">From 1.</param>
    internal void OpenBox(int number)
    {
        if (GameManager.instance.dailyMissionRewards.rewards.ElementAtOrDefault(number - 1) is not { } box) return;
        bool holdsEgg = box.rewardType == DailyMissionRewards.DailyMissionRewardType.QuestrelEggs;
        PlayerReward reward = holdsEgg
            ? GameManager.instance.iapConfig.GenerateRiddleEggReward(RiddleEggType.Green)
            : PlayerReward.OfCurrency(CurrencyType.RainbowCoins, box.rewardAmount);
        unseenPrizes.AddRange(Prize.Grant([reward]));
        if (holdsEgg) AchievementsDatabase.UnlockAchievementId("PV2_BROADSHEEN", 0, 0);
    }
}
