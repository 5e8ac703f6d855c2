namespace Figwick.Tutorial;

// The second shop: before the player buys a figure of their choice, they learn that boxes have a back.
public sealed partial class CoreGameTutorial
{
    /// <summary>Degrees about the upright axis between which the box shows its back.</summary>
    const float BackFrom = 170, BackTo = 190;

    /// <summary>
    /// From the middle of the upper edge: over the two buttons that the lesson has switched off, and so over none of the boxes.
    /// </summary>
    static readonly Vector3 _overButtons = new(-74, -32, 10);
    /// <summary>Where the hand lets go when it shows how a box is turned.</summary>
    static readonly Vector3 _turnOfBox = new(51, -80, -20);

    static bool ShowsBack => Shop.viewingFigure
        && ShopCart.instance!.rotatingTransform.LocalEuler.Y is > BackFrom and < BackTo;

    /// <summary>The lesson ends when the player has paid. Who leaves without a figure begins it anew.</summary>
    IEnumerator<Wait> SecondShopTutorial()
    {
        currentStep = Step.ShopTutorial2CheckOut;
        Log.Info("Second Shop Tutorial Start");
        FindCoinsForFigure();
        bool isPaid = false;
        using Loan loan = new("second figure");
        SetAllowed(Till.homeButton, false);
        SetAllowed(Till.retryButton, false);
        preventMoveToCart = preventToyboxShelfReturn = preventBuyButton = true;
        TutorialPopUp popUp = ShowShopPopUp(loan, "CHOOSE_NEXT_FIG");
        popUp.Object.SetLocalPlace(_overButtons, Quaternion.Identity, new(0.75f, 0.75f, 1));
        Shop.FigureTossed += HandleFigureTossed;
        Till.ReceiptShown += HandleReceiptShown;

        yield return Wait.Until(static () => Shop.viewingFigure);
        SetAllowed(Till.retryButton, false);
        popUp.text.Text = Texts.Get("COMPARE_FIGS", Sheets.Tutorials);
        if (!popUp.IsActive) popUp.PlayIntro();
        TutorialHand hand = loan.TakeHand();
        hand.Object.SetLocalPlace(_turnOfBox, Quaternion.Identity, new(-1, 1, 1));
        hand.PlaySwipeHandFigureShop();
        yield return Wait.Until(static () => ShowsBack);

        hand.HideAllAnimators();
        popUp.PlayOutro();
        preventMoveToCart = preventToyboxShelfReturn = preventBuyButton = false;
        Till.DisplayBuyButton();
        SetAllowed(Till.retryButton, true);
        yield return Wait.Until(() => isPaid);

        Till.ReceiptShown -= HandleReceiptShown;
        SetAllowed(Till.receiptTowerButton, false);
        SetAllowed(Till.homeButton, true);

        void HandleReceiptShown() => isPaid = true;

        // Whoever tosses a box needs no more help with choosing, and may want all boxes back.
        void HandleFigureTossed(ShopToyBox _)
        {
            Shop.FigureTossed -= HandleFigureTossed;
            popUp.PlayOutro();
            SetAllowed(Till.retryButton, true);
        }
    }

    /// <summary>There is no other way out, and nothing earns a coin yet: whoever has spent too much is given what they lack.</summary>
    static void FindCoinsForFigure()
    {
        int price = Shop.allToyBoxes.Min(static box => box.Cost());
        Player.AddCurrency(Math.Max(0, price - Player.currency));
        Shop.ShowChange();
    }

    static void SetAllowed(SceneObject button, bool isAllowed)
    {
        button.GetComponent<InterfaceItem>()!.Enabled = isAllowed;
        button.UpdateColorRecursivly(VYGColors.OfControl(isAllowed));
    }
}
