namespace Figwick.Economy;

// Before the receipt, whatever is new, blind or wanted unopened is shown, one box after the other.
public sealed partial class ShopUI
{
    const string MissionPopupPath = "Prefabs/GUI/PopUP_MissionFigureWindow";
    const float AskDelay = 1, HandOverPause = 2, ClosingTime = 1;

    public ShopFigureReveal figureReveal;
    public ModChipDescriptionBox modchipReveal;
    public AccessoryReveal accessoryReveal;
    /// <summary>Where a box flies that is given to a mission.</summary>
    public SceneObject missionFlagTarget;
    /// <summary>Low, so that the box stays in sight.</summary>
    public SceneObject missionQuestionPlace;

    Routine? _revealRoutine;
    LayerMask? _shopLayers;

    /// <summary>From the first box to the receipt, without a gap.</summary>
    public bool IsRevealing => _revealRoutine is { IsRunning: true };

    /// <summary>The news flash's gift is always shown, even if the player has its like.</summary>
    public void RevealFreeFigure()
    {
        if (coversShop || Shop.GetFreeFigureToReveal() is not { } gift) return;
        gift.Dress();
        _checkout = new(Shop.FiguresInCart(), missionFlag, gift);
        _revealRoutine = StartRoutine(RevealCart(gift));
    }

    /// <summary>Goes through the cart, and then to the receipt.</summary>
    public void RevealNext()
    {
        if (!IsRevealing) _revealRoutine = StartRoutine(RevealCart(FindNextToReveal()));
    }

    /// <summary>The first lesson pays nothing, and so has no checkout.</summary>
    ShopToyBox? FindNextToReveal() => _checkout is null ? Shop.NextFigureToReveal() : _checkout.FindNextToReveal();

    // Drawing the racks behind a reveal would cost more than the reveal itself.
    void HideShopBehindReveal()
    {
        if (ShopCart.instance is not { camera: var shopCamera }) return;
        _shopLayers ??= shopCamera.Mask;
        bool isHidden = figureReveal.hidesAllBehind || modchipReveal.Object.IsActive || accessoryReveal.Object.IsActive;
        shopCamera.Mask = isHidden ? LayerMask.Nothing : _shopLayers.Value;
    }

    IEnumerator<Wait> RevealCart(ShopToyBox? box)
    {
        ShowExits(false);
        changeGroup.SetActive(false);
        HideCheckOutButton();
        bool lessonTakesOver = false;
        while (box)
        {
            foreach (Wait step in RevealNextFigure(box)) yield return step;
            lessonTakesOver = box.toyType == ToyType.Figure && CoreGameTutorial.instance?.CheckRevealButtonNext() == true;
            box = lessonTakesOver ? null : FindNextToReveal();
        }

        changeGroup.SetActive(true);
        StartRoutine(figureReveal.Close());
        yield return Wait.Seconds(ClosingTime);
        if (lessonTakesOver) yield break;
        _checkout ??= new(Shop.FiguresInCart(), missionFlag);
        FinishCheckout();
    }

    // The steps are part of the one routine, so that stopping it stops whatever could still take money.
    IEnumerable<Wait> RevealNextFigure(ShopToyBox box)
    {
        Log.Info("Reveal Next...");
        // Both are asked now, since the box can't tell any more once it has left the cart.
        bool isNew = box.IsNewFigure();
        bool isWantedUnopened = _checkout?.IsToBeAskedFor(box) == true;
        box.LeaveForReveal();

        if (box.toyType == ToyType.Figure) return RevealFigure(box, isNew, isWantedUnopened);
        return RevealCard(box, isWantedUnopened);
    }

    IEnumerable<Wait> RevealCard(ShopToyBox box, bool isWantedUnopened)
    {
        Log.Info($"Reveal {box.toyType}");
        yield return figureReveal.Dismiss();
        Animator card = box.isModChip ? modchipReveal.animator : accessoryReveal.animator;
        // The card must be active for an accessory to strike its pose.
        card.Object.SetActive(true);
        if (box.isModChip) modchipReveal.Init(box.modChip);
        else accessoryReveal.Init(box.accessoryItemDefinition);
        yield return RewardCard.Show(card);

        if (isWantedUnopened)
            foreach (Wait step in OfferToMission(box)) yield return step;
        if (box.inCart) yield return Wait.ForTapOrBackKey();
        Log.Info($"Reveal {box.toyType}, Outro");
        yield return StartRoutine(RewardCard.Hide(card));
        Log.Info($"Reveal {box.toyType}, Finished");
        accessoryReveal.Init(null);
    }

    IEnumerable<Wait> RevealFigure(ShopToyBox box, bool isNew, bool isWantedUnopened)
    {
        if (box.rolledCharacter is not { } figure) yield break;
        // The first lesson's box is only shown: the hero's own figure has been given in its place.
        bool isOnlyShown = CoreGameTutorial.instance is { currentStep: CoreGameTutorial.Step.ShopTutorialPart7 };
        if (!isOnlyShown) Player.instance.AcquireCharacter(figure.characterDefinition.uid);
        var prize = new FigurePrize(figure.characterDefinition, figure.level)
        {
            Figure = figure, IsNew = isNew, IsBlindBox = box.previouslyBlindBox, IsGoldBox = box.isGoldBox,
        };
        yield return StartRoutine(figureReveal.Appear(prize, isFirst: !figureReveal.Object.IsActive));
        figureReveal.newFigureBacking.SetActive(isNew && !prize.IsBlindBox);
        if (isNew) figureReveal.ShowCount(prize.KindsKnown - 1);

        if (isWantedUnopened)
        {
            figureReveal.prompt.SetActive(false);
            foreach (Wait step in OfferToMission(box)) yield return step;
        }
        if (box.inCart)
        {
            yield return figureReveal.WaitForOpening();
            yield return StartRoutine(figureReveal.Unbox(prize));
            yield break;
        }
        yield return StartRoutine(figureReveal.SendBoxTo(missionFlagTarget.Position));
        yield return Wait.Seconds(HandOverPause);
    }

    /// <summary>If the player agrees, the box is no longer in the cart afterwards.</summary>
    IEnumerable<Wait> OfferToMission(ShopToyBox box)
    {
        yield return Wait.Seconds(AskDelay);
        var popup = ObjectPool.GetObjectFromResourceBelow(MissionPopupPath, missionQuestionPlace)!.GetComponent<PopupDialog>()!;
        popup.descriptionText.Key = "MISSIONMINTBOX";
        yield return Wait.ForInactive(popup.Object);
        bool isGiven = popup.isConfirmed && _checkout!.TryHandOver(box);
        ObjectPool.PoolObject(popup.Object);
        if (isGiven) WXAudioManager.PlaySound("Audio/SFX/sfx_bean_collect");
        else _checkout!.Keep(box);
    }
}
