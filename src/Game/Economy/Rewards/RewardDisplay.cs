/*
 * Picks a routine by the type of the prize, and hands it to the caller to run. Currency and
 * figures share one panel with two groups, chips and accessories share the handling of a card, and
 * repaints and quest items have components of their own. The backdrop comes on with each Show and
 * stays on between prizes, so Close has to follow the last one to take it away.
 */
namespace Figwick.Economy;

/// <summary>
/// Shows one prize at a time before a darkened screen, each in its own way. The city's sequence and the pop-up have one each;
/// boxes and eggs have screens of their own.
/// </summary>
public sealed class RewardDisplay : Component
{
    public Animator backdrop;
    /// <summary>On the panel, which shows currency and figures.</summary>
    public Animator animator;
    public InterfaceItem nextBtn;
    public SceneObject newFigureGroup;
    public SpriteRenderer iconSprite;
    public Label rewardName;
    public Label rewardLvl;
    public SceneObject currencyGroup;
    public SpriteRenderer currencySprite;
    public Label currencyText;
    public ModChipDescriptionBox modchipReveal;
    public AccessoryReveal accessoryReveal;
    public MissionObjectGUI missionObjectGui;
    public RepaintReveal repaintReveal;

    /// <summary>Ends when the player has seen it and it is gone.</summary>
    public IEnumerator<Wait> Show(Prize prize)
    {
        backdrop.Object.SetActive(true);
        // Show is no iterator, so the backdrop, and the texts for money, figures and chips, are
        // set during the call itself. The waiting starts only when the returned routine runs. An
        // EggPrize ends in the exception.
        return prize switch
        {
            MoneyPrize money => ShowMoney(money),
            FigurePrize figure => ShowFigure(figure),
            RepaintPrize repaint => ShowRepaint(repaint),
            ItemPrize { Item: ModChipDefinition chip } => ShowChip(chip),
            ItemPrize { Item: AccessoryItemDefinition accessory } => ShowAccessory(accessory),
            ItemPrize other => missionObjectGui.Show(other.Item),
            _ => throw new ArgumentException($"{prize} has a screen of its own"),
        };
    }

    public IEnumerator<Wait> Close()
    {
        // Without a prize shown before, the backdrop is inactive and there is no outro to wait
        // for.
        if (backdrop.Object.IsActive) yield return Wait.ForState(backdrop, "outro");
        backdrop.Object.SetActive(false);
    }

    IEnumerator<Wait> ShowMoney(MoneyPrize money)
    {
        bool isCoins = money.Currency == CurrencyType.Coins;
        Log.Info(isCoins ? "Coin reward" : "Rainbow Coin reward");
        string nameKey = money.Amount == 1 ? "REPAINT_TOKENS_SINGULAR" : "REPAINT_TOKENS";
        // Coins override the choice above, so they have one name for any amount. A single token
        // gets the singular key, and 5 tokens the plural.
        if (isCoins) nameKey = "LOOSECHANGE";
        currencyText.Text = $"{CurrencyGUI.IconOf(money.Currency)}{money.Amount}\n{Texts.Get(nameKey)}";
        currencySprite.SpriteName = isCoins ? "rewards/coins-large" : "rewards/tokens-large";
        return ShowPanel(currencyGroup);
    }

    IEnumerator<Wait> ShowFigure(FigurePrize figure)
    {
        Log.Info("Character reward");
        iconSprite.SpriteName = figure.Kind.portraitSprite;
        rewardName.Text = figure.Kind.displayName;
        rewardLvl.Text = $"{Texts.Get("LVL")} {figure.Level}";
        return ShowPanel(newFigureGroup);
    }

    IEnumerator<Wait> ShowPanel(SceneObject group)
    {
        // Both groups are set each time, because the panel may still hold the one from the prize
        // before.
        currencyGroup.SetActive(group == currencyGroup);
        newFigureGroup.SetActive(group == newFigureGroup);
        animator.Object.SetActive(true);
        animator.Play("CityReward_Figure1_Intro", 0);
        animator.Apply();
        // Only the button closes the panel, whereas the other prizes go at a tap or the back key.
        yield return Wait.ForClick(nextBtn);
        yield return Wait.ForState(animator, "CityReward_Figure1_Outro");
        animator.Object.SetActive(false);
    }

    IEnumerator<Wait> ShowRepaint(RepaintPrize repaint)
    {
        Log.Info("Repaint Reward");
        repaintReveal.Object.SetActive(true);
        repaintReveal.Init(repaint.Kind, repaint.Slot);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_repaintshop_purchase");
        yield return Wait.ForTapOrBackKey();
        // Destroys the model and clears the kind. Otherwise a second repaint for the same kind
        // would find it unchanged and keep the old model.
        repaintReveal.Init(null, null);
        repaintReveal.Object.SetActive(false);
    }

    IEnumerator<Wait> ShowChip(ModChipDefinition chip)
    {
        Log.Info("Chip reward");
        modchipReveal.Init(chip);
        return ShowDescribed(modchipReveal.animator);
    }

    IEnumerator<Wait> ShowAccessory(AccessoryItemDefinition accessory)
    {
        accessoryReveal.Object.SetActive(true);
        accessoryReveal.Init(accessory);
        yield return StartRoutine(ShowDescribed(accessoryReveal.animator));
        // Emptied only after the card's outro has played, so the accessory stays in view while it
        // leaves.
        accessoryReveal.Init(null);
    }

    IEnumerator<Wait> ShowDescribed(Animator box)
    {
        // Taps count only after this wait of one second.
        yield return RewardCard.Show(box);
        yield return Wait.ForTapOrBackKey();
        yield return StartRoutine(RewardCard.Hide(box));
    }
}
