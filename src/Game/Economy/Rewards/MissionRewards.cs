namespace Figwick.Economy;

/// <summary>Pays missions, the same wherever the player is.</summary>
public static class MissionRewards
{
    /// <summary>Any of the reward screens is up.</summary>
    public static bool areShown =>
        CityReward.instance is { showingRewards: true } || CityRewardReveal.Instance || RiddleEggReveal.Instance
            || NewFigureReveal.Instance;

    /// <summary>
    /// Grants all of a mission's rewards at once, and then shows them. Nothing is saved: the caller collects the mission right
    /// after, so that both reach the file together.
    /// </summary>
    public static void Pay(Mission mission)
    {
        if (CityReward.instance is { } city) city.ShowRewardForMission(mission.uid);
        else CityRewardReveal.Show(mission.uid);
    }

    /// <summary>Nothing for a uid that names no mission.</summary>
    internal static List<Prize> Grant(int missionUID)
    {
        if (GameManager.instance.communicatorDatabase.GetMission(missionUID) is not { } mission) return [];
        Player player = Player.instance;
        // Whoever hears of a new figure or trigger may save, and the file would hold half of the pay of a mission that is still open.
        player.HoldSaving(mission);
        try
        {
            return Prize.Grant(RewardsOf(mission));
        }
        finally
        {
            player.ReleaseSaving(mission);
        }
    }

    /// <summary>In the order in which they are shown.</summary>
    static List<PlayerReward> RewardsOf(Mission mission)
    {
        List<PlayerReward> rewards = [];
        if (mission.coinReward > 0) rewards.Add(PlayerReward.OfCurrency(CurrencyType.Coins, mission.coinReward));
        if (mission.rainbowCoinReward > 0) rewards.Add(PlayerReward.OfCurrency(CurrencyType.RainbowCoins, mission.rainbowCoinReward));
        rewards.AddRange(mission.characterRewards.Select(PlayerReward.OfFigure));
        foreach (int item in (int[])[mission.modChipReward, mission.accessoryReward, mission.questItemReward])
            if (item >= 0) rewards.Add(PlayerReward.OfItem(item));
        if (PlayerRewardFactory.ResolveRepaint(mission.repaintReward) is { } repaint) rewards.Add(repaint);
        for (int i = 0; i < mission.riddleEggReward?.amount; i++)
            rewards.Add(GameManager.instance.iapConfig.GenerateRiddleEggReward(mission.riddleEggReward.riddleEggType));
        return rewards;
    }
}
