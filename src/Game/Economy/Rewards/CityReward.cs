namespace Figwick.Economy;

public sealed class CityReward : Component
{
    static readonly Living<CityReward> _instance = new();

    public static CityReward? instance => _instance.Value;

    public bool showingRewards { get; private set; }

    public void ShowRewardWithRewards(List<CityRewardData> rewards) => Prize.Grant(rewards.SelectMany(step => step.ToRewards()));
    public void ShowFigureReward(List<CharacterRewardData> characterRewards) => Prize.Grant(characterRewards.Select(PlayerReward.OfFigure));
    public void ShowModChipReward(int modchipUID) => Prize.Grant(PlayerReward.OfItem(modchipUID));
    public void ShowAccessoryReward(int accessoryUID) => Prize.Grant(PlayerReward.OfItem(accessoryUID));
    public void ShowRepaintReward(int characterUID, int repaintUID) => Prize.Grant(PlayerReward.OfRepaint(characterUID, repaintUID));
    public void ShowPlayerRewards(IEnumerable<PlayerReward> rewards) => Prize.Grant(rewards);

    public IEnumerator<Wait> ShowPlayerReward(PlayerReward reward)
    {
        ShowPlayerRewards([reward]);
        yield break;
    }

    protected override void OnCreated() => _instance.Value = this;
}
