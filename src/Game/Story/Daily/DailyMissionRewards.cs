namespace Figwick.Story;

/// <summary>What is in the boxes of the track: each collected daily mission opens the next one, round and round.</summary>
public sealed class DailyMissionRewards : Resource
{
    public const int BoxCount = 5;

    public enum DailyMissionRewardType { RainbowCoins, QuestrelEggs }

    public DailyMissionReward[] rewards { get; init; } = [new(), new(), new(), new(), new()];

    public sealed class DailyMissionReward
    {
        public DailyMissionRewardType rewardType { get; init; }
        /// <summary>How many there are. A box of eggs shows the number too, but always holds one.</summary>
        public int rewardAmount { get; init; }
    }
}
