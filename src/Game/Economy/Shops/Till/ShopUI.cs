namespace Figwick.Economy;

/// <summary>What lies over the shop: the money left, the buttons and the ways out. It is also the till.</summary>
public sealed partial class ShopUI : Component
{
    const float MessageTime = 1, SlideTime = 0.3f;

    static readonly Living<ShopUI> _instance = new();
    static readonly Vector3 _checkoutShown = new(-54, 30, 0), _checkoutHidden = new(-54, -100, 0);

    /// <summary>What is left when the cart has been paid.</summary>
    public Label changeText;
    public Label costText;
    public Label msgText;
    public SceneObject messageGroup;
    public SceneObject changeGroup;
    public SceneObject homeButton;
    public SceneObject retryButton;
    public SceneObject checkoutButton;
    public SceneObject buyButton;
    public Collider buyButtonCollider;
    public SceneObject changeCoinSprite;
    public SceneObject changeTicketSprite;
    /// <summary>Its parent follows the price.</summary>
    public SceneObject costCoinSprite;
    public SceneObject costTicketSprite;
    public SceneObject AnchorUpperCenter;
    public CinemaBars cinemaBarTop;
    public CinemaBars cinemaBarBottom;

    Routine? _displayMessageRoutine, _buyButtonLeaving;

    /// <summary>None outside the shop.</summary>
    public static ShopUI? instance => _instance.Value;

    /// <summary>The racks and the cart must not be touched meanwhile.</summary>
    public bool coversShop => IsRevealing || receiptGroup.IsActive;

    static ShopController Shop => ShopController.instance!;
    Animator BuyButtonAnimator => buyButton.GetComponent<Animator>()!;

    public void UpdateCostText(string cost)
    {
        const float TextX = -15, Gap = 15;
        costText.Text = cost;
        costText.Object.LocalPosition = costText.Object.LocalPosition with { X = TextX };
        SceneObject icon = costCoinSprite.Parent!;
        icon.LocalPosition = icon.LocalPosition with { X = TextX + costText.TextSize.X / 2 + Gap };
    }

    public void DisplayMessage(string text, Color textColor)
    {
        msgText.Text = text;
        msgText.Color = textColor;
        _displayMessageRoutine?.Stop();
        _displayMessageRoutine = StartRoutine(FlashMessage());
    }

    public void DisplayCheckOutButton() => SlideCheckOutButton(isShown: true);
    public void HideCheckOutButton() => SlideCheckOutButton(isShown: false);

    public void DisplayBuyButton()
    {
        _buyButtonLeaving?.Stop();
        buyButton.SetActive(true);
        BuyButtonAnimator.Play("ShopBuyButton_Enable", 0);
        buyButtonCollider.Enabled = true;
    }

    public void HideBuyButton()
    {
        if (!buyButtonCollider.IsActiveAndEnabled) return;
        buyButtonCollider.Enabled = false;
        _buyButtonLeaving = StartRoutine(LetBuyButtonGo());
    }

    public void ShowCinemaBars(float t)
    {
        cinemaBarTop.ShowCinemaBars(t);
        cinemaBarBottom.ShowCinemaBars(t);
    }

    public void HideCinemaBars(float t)
    {
        cinemaBarTop.HideCinemaBars(t, 0);
        cinemaBarBottom.HideCinemaBars(t, 0);
    }

    /// <summary>The key leaves the shop, but not from behind a box that is held close, even if a lesson hides its button.</summary>
    public void LetBackKeyLeave(bool may) => homeButton.GetComponent<BackKeyListener>()!.Enabled = may;

    public void CartArrowPressed() => Shop.CartArrowPressed();

    public void ExitShop() => Leave(LoadingScreenCover.lastScene is { Length: > 0 } scene ? scene : CityController.previousCityScene);
    public void ExitToVorlansTower() => Leave(VorlanTowerController.SceneName);

    /// <summary>Starts the shop anew, so that all boxes that were tossed off hang on the racks again.</summary>
    public void RestartShopScene()
    {
        if (LoadingScreenCover.isLoading || ShopController.fromRetry) return;
        ShopController.fromRetry = true;
        Scenes.LoadInBackground(Scenes.ActiveName);
    }

    /// <summary>Whatever has been paid is the player's. All else ends with the visit.</summary>
    public void PutAway()
    {
        SettleAtOnce();
        ShopController.newsFlashUID = -1;
        // Tickets are good for one sale only.
        Player.instance.RemoveCurrencyTickets(Player.instance.currencyTickets);
        FlashSaleController.ForgetFee();
    }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnEnabled()
    {
        World.Current.Quitting += SettleAtOnce;
        Player.instance.CurrencyUpdated += ShowMissionPay;
    }

    protected override void OnStart()
    {
        bool inTickets = ShopController.isBlinkbuyShop;
        changeCoinSprite.SetActive(!inTickets);
        costCoinSprite.SetActive(!inTickets);
        changeTicketSprite.SetActive(inTickets);
        costTicketSprite.SetActive(inTickets);
    }

    protected override void OnLateStep() => HideShopBehindReveal();

    protected override void OnDisabled()
    {
        World.Current.Quitting -= SettleAtOnce;
        Player.instance.CurrencyUpdated -= ShowMissionPay;
        SettleAtOnce();
    }

    void Leave(string scene)
    {
        if (LoadingScreenCover.isLoading) return;
        PutAway();
        LoadingScreenCover.LoadScene(scene);
    }

    void ShowExits(bool areShown)
    {
        homeButton.SetActive(areShown);
        retryButton.SetActive(areShown);
    }

    void SlideCheckOutButton(bool isShown)
    {
        Tween.Kill(checkoutButton);
        checkoutButton.MoveLocalTo(isShown ? _checkoutShown : _checkoutHidden, SlideTime).Ease(Ease.OutSine);
    }

    IEnumerator<Wait> FlashMessage()
    {
        // From the start again, so that a repeated message pops up once more.
        messageGroup.SetActive(false);
        messageGroup.SetActive(true);
        yield return Wait.Seconds(MessageTime);
        messageGroup.SetActive(false);
    }

    IEnumerator<Wait> LetBuyButtonGo()
    {
        yield return Wait.ForState(BuyButtonAnimator, "ShopBuyButton_Disable", upTo: 0.9f);
        buyButton.SetActive(false);
    }
}
