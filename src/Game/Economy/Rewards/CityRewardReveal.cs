namespace Figwick.Economy;

public sealed class CityRewardReveal : Component
{
    static readonly Living<CityRewardReveal> _instance = new();

    public static CityRewardReveal? Instance => _instance.Value;

    public static void Show(PlayerReward reward) => Prize.Grant(reward);
    public static void Show(List<PlayerReward> rewards) => Prize.Grant(rewards);
}
