namespace Figwick.Economy;

// Paying, and the receipt.
public sealed partial class ShopUI
{
    const float ReceiptTime = 0.2f, ShadeTime = 0.3f;

    static readonly Vector3 _receiptShown = new(0, 0, 10), _receiptHidden = new(90, -600, 10);

    /// <summary>Behind the receipt.</summary>
    public SpriteRenderer darkSprite;
    public SceneObject receiptGroup;
    public ShopReceipt receipt;
    // Lessons point at these, and switch them off.
    public SceneObject receiptExitButton;
    public SceneObject receiptContinueButton;
    public SceneObject receiptContinueButtonBehind;
    public SceneObject receiptTowerButton;
    /// <summary>How many figures wait in the tower to be looked at. Its parent is the badge around it.</summary>
    public Label revealNewIndicatorAmtText;
    public MissionFlag missionFlag;

    /// <summary>None while the player is only shopping.</summary>
    ShopCheckout? _checkout;

    public event Action? ReceiptShown;

    /// <summary>The cart is being revealed, and will be paid whatever happens.</summary>
    public bool isCheckingOut => _checkout is not null;

    SceneObject NewFiguresBadge => revealNewIndicatorAmtText.Object.Parent!;

    public void CheckOut()
    {
        if (coversShop || LoadingScreenCover.isLoading) return;
        CoreGameTutorial.instance?.CheckOutButtonPressed();
        _checkout = new(Shop.FiguresInCart(), missionFlag);
        if (FindNextToReveal()) RevealNext();
        else FinishCheckout();
    }

    /// <summary>
    /// The first lesson's checkout: it shows the box in the cart and charges nothing. A player without a figure gets the hero's.
    /// </summary>
    public void CheckOutTutorial()
    {
        Player player = Player.instance;
        if (player.characters.Count == 0)
            FigurePrize.Grant(new() { characterUID = CityCharacter.HeroFigures[CityCharacter.characterType] });
        player.Save();
        RevealNext();
    }

    public void ContinueShoping()
    {
        NewFiguresBadge.SetActive(false);
        Shop.ClearItemsPurchased();
        Tween.Kill(receiptGroup);
        receiptGroup.MoveLocalTo(_receiptHidden, ReceiptTime).Ease(Ease.OutSine).OnDone(() => receiptGroup.SetActive(false));
        Shade(0).OnDone(() => darkSprite.Object.SetActive(false));
        receiptExitButton.SetActive(false);
        ShowExits(true);
    }

    public void DismissReceiptBehindButton()
    {
        if (CoreGameTutorial.instance is not { currentStep: CoreGameTutorial.Step.ShopTutorial2Finished }) ContinueShoping();
    }

    /// <summary>A player who leaves in the middle of the reveals has bought the cart all the same.</summary>
    void SettleAtOnce()
    {
        _revealRoutine?.Stop();
        Settle();
    }

    void Settle()
    {
        ShopCheckout? checkout = _checkout;
        _checkout = null;
        checkout?.Settle();
    }

    /// <summary>Keeps the sum up to date: a mission that the purchase completes pays while the receipt lies there.</summary>
    void ShowMissionPay(int coins)
    {
        if (receiptGroup.IsActive) ShowPurse();
    }

    // The cart counts as paid by now, though its boxes still lie there.
    void ShowPurse() => changeText.Text = $"{Shop.totalCurrency}";

    void FinishCheckout()
    {
        Settle();
        ShowPurse();
        HideCheckOutButton();
        if (Shop.FiguresInCart() is { Count: > 0 } bought) ShowReceipt(bought);
        else ContinueShoping();
    }

    void ShowReceipt(List<ShopToyBox> bought)
    {
        ShowExits(false);
        receiptExitButton.SetActive(true);
        darkSprite.Color = Color.Clear;
        darkSprite.Object.SetActive(true);
        Shade(0.45f);

        Tween.Kill(receiptGroup);
        receiptGroup.LocalPosition = _receiptHidden;
        receiptGroup.LocalEuler = new(0, 0, 3);
        receiptGroup.SetActive(true);
        receipt.BuildReceiptWithFigures(bought);
        receiptGroup.MoveLocalTo(_receiptShown, ReceiptTime).Ease(Ease.OutSine);
        ShowNewFiguresBadge(Player.instance.totalNewCharacters);
        ReceiptShown?.Invoke();
    }

    Tween Shade(float strength)
    {
        Tween.Kill(darkSprite);
        return darkSprite.FadeTo(strength, ShadeTime).Ease(Ease.OutBack);
    }

    void ShowNewFiguresBadge(int count)
    {
        SceneObject badge = NewFiguresBadge;
        badge.SetActive(count > 0);
        revealNewIndicatorAmtText.Text = $"{count}";
        Tween.Kill(badge);
        badge.LocalScale = Vector3.Zero;
        badge.ScaleTo(1, 0.15f).Delay(ReceiptTime).OnDone(() => badge.PunchScale(Vector3.One, 0.2f));
    }
}
