namespace Figwick.Economy;

public sealed class NewFigureReveal : Component
{
    static readonly Living<NewFigureReveal> _instance = new();

    public static NewFigureReveal? Instance => _instance.Value;

    public static void Show(PlayerReward reward) => Prize.Grant(reward);
    public static void Show(List<PlayerReward> rewards) => Prize.Grant(rewards);
}
