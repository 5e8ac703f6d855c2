namespace Figwick.City;

/// <summary>A door. The state says whether it is open, what its sign reads and where it leads.</summary>
public sealed class CityEntityBuilding : CityEntity
{
    bool _isOpenByItself;
    CityShopSign.State _ownSignState;
    Communicator? _communicator;

    public List<CityEntityStateBuilding> states = [];
    public CityBuilding cityBuilding;
    /// <summary>The nearest node, if not set.</summary>
    public PathNode? entranceNode;
    /// <summary>The one on its own object, if not set.</summary>
    public Landmark? landmark;

    public override IReadOnlyList<CityEntityState> allStates => states;

    CityEntityInteractConfig? InteractConfig => (activeState as CityEntityStateBuilding)?.interactConfig;

    /// <summary>The hero has arrived.</summary>
    public void Interact()
    {
        // It may have closed while he was on his way.
        if (!cityBuilding.isOpen || InteractConfig is not { } config) return;
        switch (config.type)
        {
            case CityEntityInteractType.StartConversation:
                EventMessenger.Instance.Raise(new StartConversationEvent(config.conversation));
                break;
            case CityEntityInteractType.OpenShop:
                EnterShop(config.shopUID, config.shopInventoryOverride);
                break;
            case CityEntityInteractType.LoadScene:
                EventMessenger.Instance.Raise(new ExitCityEvent(config.sceneName, config.pathNodeName, startFacingRight: false));
                break;
            case CityEntityInteractType.EngineEvent:
                Call.MakeAll(config.engineEvent, Object);
                break;
            case CityEntityInteractType.StartTournament:
                EnterTournament(config.tournament);
                break;
            case CityEntityInteractType.Teleport:
                EventMessenger.Instance.Raise(new TeleportEvent(config.pathNode, stopMovement: true));
                WXAudioManager.PlaySound(config.teleportSound);
                break;
        }
    }

    /// <summary>Content calls it for a click on the mat, too.</summary>
    public void HandleOnClick()
    {
        if (!Enabled || CityView.IsMapShown) return;
        CityBuilding.PlayTap(cityBuilding.animator);
        EventMessenger.Instance.Raise(new BuildingEntityInteractEvent(this));
    }

    protected override void OnCreated() => cityBuilding.uiItem.Clicked += _ => HandleOnClick();

    protected override void OnStart()
    {
        _isOpenByItself = cityBuilding.isOpen;
        _ownSignState = cityBuilding.sign?.activeState ?? CityShopSign.State.None;
        landmark ??= GetComponent<Landmark>();
        _communicator = Communicator.instance;
        _communicator?.NewsFlashStarted += HandleNewsFlashStarted;
        _communicator?.NewsFlashEnded += HandleNewsFlashEnded;
        base.OnStart();
    }

    protected override void OnDestroyed()
    {
        _communicator?.NewsFlashStarted -= HandleNewsFlashStarted;
        _communicator?.NewsFlashEnded -= HandleNewsFlashEnded;
    }

    protected override void InitState(CityEntityState state) => Apply(((CityEntityStateBuilding)state).overrideSettings);
    protected override void InitNullState() => Apply(null);

    void Apply(CityEntityStateBuilding.CityBuildingOverrideSettings? settings)
    {
        cityBuilding.SetOpen(settings?.isOpenOverride ?? _isOpenByItself);
        cityBuilding.sign?.SetState(settings?.signStateOverride ?? _ownSignState);
    }

    void HandleNewsFlashStarted(NewsFlash newsFlash)
    {
        // The flash may be what opens the shop, and the states hear of it later.
        if (Enabled) ReevaluateActiveState();
        if (IsShopOf(newsFlash)) NewsFlashMark.Put(landmark, newsFlash);
    }

    // The mark goes whichever news has ended: only one runs at a time, and the door's state may no longer tell that this was its shop.
    void HandleNewsFlashEnded(NewsFlash _) => NewsFlashMark.Remove(landmark);

    bool IsShopOf(NewsFlash newsFlash) =>
        InteractConfig is { type: CityEntityInteractType.OpenShop } shop && shop.shopUID == newsFlash.targetShopUID;
}
