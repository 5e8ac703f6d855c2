namespace Figwick.Ui;

/// <summary>A button of the rewards' test scene: a click gives its reward.</summary>
public sealed class RewardSample : Component
{
    public PlayerReward reward = new();

    public void Give() => CityReward.instance!.ShowPlayerRewards(
        [reward.type == PlayerRewardType.RiddleEgg
            ? GameManager.instance.iapConfig.GenerateRiddleEggReward(reward.riddleEggType) : reward]);
}
