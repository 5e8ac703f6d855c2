namespace Figwick.City;

/// <summary>
/// Marks where a shop is, so that the hints of missions lead there. It can be the shop's door too, but then it closes whenever a day or a
/// night begins, until <see cref="ForceOpen"/>. Shops that stay open are <see cref="CityEntityBuilding"/>s, with one of these below them.
/// </summary>
public sealed class CityShop : Component, IInteractiveBuilding
{
    CityShopSign? _shopSign;
    Communicator? _communicator;

    [Needed, NameOf(Named.Shop)] public int shopUID = -1;
    /// <summary>The nearest node, if not set.</summary>
    public PathNode? entranceNode;

    public event Action<bool>? OpenStatusUpdated;

    public bool isOpen { get; private set; }
    public ShopDefinition? shopDef => GameManager.instance.shopDatabase.GetShopDef(shopUID);
    public Action interactionFunction => HandleOnShopDown;

    /// <summary>The running news flash, if it is one of this shop's.</summary>
    NewsFlash? BreakingNews =>
        _communicator?.activeNewsFlash is { } flash && shopDef?.newsFlashes.Contains(flash.uid) == true ? flash : null;
    Landmark? landmark => GetComponent<Landmark>();
    static bool IsScreenTaken => CityView.IsTitleShown || CityReward.instance is { showingRewards: true };

    public void ForceOpen() => Show(CityShopSign.State.None);
    public void ForceClosed() => Show(CityShopSign.State.Closed);

    public void CheckShouldBeOpen()
    {
        bool isUnannounced =
            shopDef is { opensWithNewsFlash: true } shop && Player.instance.GetNewsFlashData(shop.opensWithNewsFlashUID) is null;
        Show(isUnannounced ? CityShopSign.State.ComingSoon : CityShopSign.State.Closed);
    }

    void HandleOnShopDown()
    {
        if (!isOpen || IsScreenTaken || CityController.instance is not { cityCharacter: { AllowInput: true } hero } city) return;
        if (CoreGameTutorial.instance is { currentStep: CoreGameTutorial.Step.CityTutorialViewMapStart }) return;
        city.pinchZoomer.ZoomIn();
        hero.MoveToInteractiveNode(entranceNode, PreEnterShop);
        CityBuilding.PlayTap(GetComponent<Animator>());
    }

    protected override void OnCreated()
    {
        _shopSign = Object.GetComponentBelow<CityShopSign>(inactiveToo: true);
        GetComponent<InterfaceItem>()?.Clicked += _ => HandleOnShopDown();
    }

    protected override void OnEnabled() => StartRoutine(SetupCityShop());

    protected override void OnDisabled()
    {
        CityController.instance?.cityShops.Remove(this);
        _communicator?.NewsFlashStarted -= HandleNewsFlashStarted;
        _communicator?.NewsFlashEnded -= HandleNewsFlashEnded;
        _communicator?.StartDayTime -= CheckShouldBeOpen;
        _communicator?.StartNightTime -= CheckShouldBeOpen;
    }

    IEnumerator<Wait> SetupCityShop()
    {
        yield return Wait.EndOfFrame;
        CityController.instance?.cityShops.Add(this);
        entranceNode ??= CityController.instance?.GetNearestPathNodeToPosition(Object.Position);
        _communicator = Communicator.instance;
        _communicator?.NewsFlashStarted += HandleNewsFlashStarted;
        _communicator?.NewsFlashEnded += HandleNewsFlashEnded;
        _communicator?.StartDayTime += CheckShouldBeOpen;
        _communicator?.StartNightTime += CheckShouldBeOpen;
        CheckShouldBeOpen();
    }

    /// <summary>Without a sign it is open.</summary>
    void Show(CityShopSign.State sign)
    {
        isOpen = sign == CityShopSign.State.None;
        _shopSign?.SetState(sign);
        if (isOpen) landmark?.Show();
        else landmark?.Hide();
        CityBuilding.PlayLoop(GetComponent<Animator>(), isOpen);
        OpenStatusUpdated?.Invoke(isOpen);
    }

    void HandleNewsFlashStarted(NewsFlash _)
    {
        if (shopDef is { opensWithNewsFlash: true }) CheckShouldBeOpen();
        if (BreakingNews is { } flash) NewsFlashMark.Put(landmark, flash);
    }

    void HandleNewsFlashEnded(NewsFlash _) => NewsFlashMark.Remove(landmark);

    void PreEnterShop()
    {
        CityController.instance!.cityCharacter.StopMove();
        if (IsScreenTaken || DayNightCard.isShown) return;
        EventMessenger.Instance.Raise(new EnterShopEvent(shopDef, shopInventory: null));
    }
}
