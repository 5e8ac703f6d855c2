namespace Figwick.Economy;

public static class MissionRewards
{
    /// <summary>Any of the reward screens is up.</summary>
    public static bool areShown =>
        CityReward.instance is { showingRewards: true } || CityRewardReveal.Instance || RiddleEggReveal.Instance || NewFigureReveal.Instance;

    public static void Pay(Mission mission) => _ = mission;
}
