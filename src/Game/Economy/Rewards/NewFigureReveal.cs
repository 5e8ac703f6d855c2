namespace Figwick.Economy;

/// <summary>Lets the player get figures out of their boxes, in any scene.</summary>
public sealed class NewFigureReveal : RevealScreen<NewFigureReveal, FigurePrize>
{
    const string PrefabPath = "Prefabs/GUI/NewFigureReveal";

    public ShopFigureReveal screen;

    /// <summary>Draws and grants what is in a blind box. Any other figure is only shown: the caller has granted it.</summary>
    public static void Show(PlayerReward reward)
    {
        if (reward.type == PlayerRewardType.Figure) Show([reward]);
        else Log.Info("The reward needs to be of the Figure type for this reveal screen.");
    }

    /// <inheritdoc cref="Show(PlayerReward)"/>
    public static void Show(List<PlayerReward> rewards) =>
        Offer(PrefabPath, 5000, [.. rewards.Where(reward => reward.type == PlayerRewardType.Figure).Select(PrizeOf).OfType<FigurePrize>()]);

    public static void Show(FigurePrize figure) => Offer(PrefabPath, 5000, [figure]);

    protected override IEnumerator<Wait> Reveal(FigurePrize prize)
    {
        yield return StartRoutine(screen.Appear(prize, isFirst: true));
        if (!prize.IsSomebodyElses) screen.ShowCount(prize.KindsKnown);
        yield return Wait.ForTap();
        yield return StartRoutine(screen.Unbox(prize));
    }

    protected override IEnumerator<Wait> Close() => screen.Close();

    static FigurePrize? PrizeOf(PlayerReward reward) => reward.figure switch
    {
        { blindBox: true } box => FigurePrize.Grant(box),
        { } figure when GameManager.instance.characterDatabase.GetCharacter(figure.characterUID) is { } kind =>
            new(kind, figure.characterLvl),
        _ => null,
    };
}
