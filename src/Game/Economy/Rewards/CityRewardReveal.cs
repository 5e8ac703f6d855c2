namespace Figwick.Economy;

/// <summary>The reward pop-up, for wherever the city's sequence isn't at hand.</summary>
public sealed class CityRewardReveal : RevealScreen<CityRewardReveal, Prize>
{
    const string PrefabPath = "Prefabs/GUI/CityRewardReveal";

    public RewardDisplay display;

    readonly List<EggPrize> _eggs = [];

    /// <summary>Grants currency and figures. A repaint is only shown: the caller has granted it.</summary>
    public static void Show(PlayerReward reward)
    {
        if (IsAccepted(reward)) Show([reward]);
        else Log.Info("The reward needs to be of the Currency or Figure type for this reveal screen.");
    }

    /// <inheritdoc cref="Show(PlayerReward)"/>
    public static void Show(List<PlayerReward> rewards) => Show(rewards.Where(IsAccepted).Select(PrizeOf).OfType<Prize>().ToList());

    /// <summary>Grants and shows all that a mission pays.</summary>
    public static void Show(int missionUid) => Show(MissionRewards.Grant(missionUid));

    /// <summary>Prizes of any kind; eggs come last, on their own screen.</summary>
    public static void Show(IEnumerable<Prize> prizes) => Offer(PrefabPath, 5000, prizes);

    protected override IEnumerator<Wait> Reveal(Prize prize)
    {
        if (prize is EggPrize egg) _eggs.Add(egg);
        else if (prize is FigurePrize { ComesInABox: true } figure)
        {
            NewFigureReveal.Show(figure);
            yield return Wait.Until(() => !NewFigureReveal.Instance);
        }
        else yield return StartRoutine(display.Show(prize));
    }

    protected override IEnumerator<Wait> Close()
    {
        yield return StartRoutine(display.Close());
        // This pop-up closes without waiting for the eggs, since it is needed again to show what is in them.
        if (_eggs.Count > 0) RiddleEggReveal.Show(_eggs.ShiftAll());
    }

    static bool IsAccepted(PlayerReward reward) => reward.type is not (PlayerRewardType.Item or PlayerRewardType.RiddleEgg);

    static Prize? PrizeOf(PlayerReward reward) => reward.type == PlayerRewardType.Repaint ? RepaintPrize.Find(reward) : Prize.Grant(reward);
}
