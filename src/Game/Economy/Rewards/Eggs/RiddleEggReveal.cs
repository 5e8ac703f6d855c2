namespace Figwick.Economy;

/// <summary>Opens reward eggs: the player holds each until it breaks, and taps the question marks that fly out of it.</summary>
public sealed partial class RiddleEggReveal : RevealScreen<RiddleEggReveal, EggPrize>
{
    const string PrefabPath = "Prefabs/GUI/iap_Egg_Reveal";

    public Animator mainAnimator;
    /// <summary>Which egg of how many this is.</summary>
    public Label amountText;
    public Color greenEggFaceColor;
    public Color goldenEggFaceColor;
    public CurrencyGUI currencyGUI;
    public InterfaceItem continueButton;

    int _curEggCount = 1, _totalEggCount;

    /// <summary>Grants what is in the egg.</summary>
    public static void Show(PlayerReward reward)
    {
        if (reward.type == PlayerRewardType.RiddleEgg) Show([reward]);
        else Log.Info("The reward needs to be of the Riddle Egg type for this reveal screen.");
    }

    /// <summary>Grants what is in the eggs among them.</summary>
    public static void Show(List<PlayerReward> rewards) =>
        Show(Prize.Grant(rewards.Where(reward => reward.type == PlayerRewardType.RiddleEgg)).Cast<EggPrize>());

    public static void Show(EggPrize egg) => Offer(PrefabPath, 4000, [egg]);
    public static void Show(IEnumerable<EggPrize> eggs) => Offer(PrefabPath, 4000, eggs);

    /// <summary>Grants one reward of an egg. Items and further eggs give nothing: their marks open empty.</summary>
    public static Prize? ProcessReward(PlayerReward? reward) =>
        reward?.type is PlayerRewardType.Item or PlayerRewardType.RiddleEgg ? null : Prize.Grant(reward);

    protected override void OnCreated() => eggAnimatorEventListener.EventTriggered += HandleEggEvent;

    protected override void OnDisabled()
    {
        _curEggCount = 1;
        _totalEggCount = 0;
    }

    protected override void AddToQueue(IEnumerable<EggPrize> prizes)
    {
        int before = rewardQueue.Count;
        base.AddToQueue(prizes);
        _totalEggCount += rewardQueue.Count - before;
        foreach (Prize? inside in rewardQueue.Skip(before).SelectMany(egg => egg.Contents))
            if (inside is FigurePrize { IsNew: true } figure) _unseenKinds.Add(figure.Kind);
        ShowCount();
    }

    protected override IEnumerator<Wait> Open()
    {
        if (rewardQueue is [var first, ..]) ShowColor(first.Color);
        mainAnimator.Play("intro", 0);
        mainAnimator.Apply();
        yield return Wait.Until(() => mainAnimator.IsName("loop"));
    }

    protected override IEnumerator<Wait> Reveal(EggPrize prize)
    {
        ShowCount();
        ShowColor(prize.Color);
        ShowPurseWithout([prize, .. rewardQueue]);
        yield return StartRoutine(LetBreak(prize.Color));
        yield return StartRoutine(LetUncover(prize.Contents));

        continueButton.Object.SetActive(true);
        yield return Wait.ForClick(continueButton);
        continueButton.Object.SetActive(false);
        yield return StartRoutine(ClearMarks());
        _curEggCount++;
    }

    protected override IEnumerator<Wait> Close()
    {
        yield return Wait.ForState(mainAnimator, "outro");
    }

    void ShowCount() => amountText.Text = $"{_curEggCount}/{_totalEggCount}";

    void ShowColor(RiddleEggType color) =>
        amountText.OwnStyle.FaceColor = color == RiddleEggType.Gold ? goldenEggFaceColor : greenEggFaceColor;

    /// <summary>The player has the eggs' coins already, but the purse mustn't tell before the question marks do.</summary>
    void ShowPurseWithout(List<EggPrize> unopened)
    {
        currencyGUI.Init(Player.instance);
        currencyGUI.InstantUpdate();
        currencyGUI.BumpAmount(-unopened.SelectMany(egg => egg.Contents).Sum(AmountForPurse));
    }

    int AmountForPurse(Prize? prize) => prize is MoneyPrize money && money.Currency == currencyGUI.currencyType ? money.Amount : 0;
}
