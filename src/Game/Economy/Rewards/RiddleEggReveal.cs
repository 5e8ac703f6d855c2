/*
 * Passes rewards on to Prize.Grant, which gives them to the player before Show returns.
 */
namespace Figwick.Economy;

public sealed class RiddleEggReveal : Component
{
    static readonly Living<RiddleEggReveal> _instance = new();

    public static RiddleEggReveal? Instance => _instance.Value;

    public static void Show(PlayerReward reward) => Prize.Grant(reward);
    public static void Show(List<PlayerReward> rewards) => Prize.Grant(rewards);
}
