/*
 * Keeps a person of the city in step with the active state. Entering a state takes a visual from
 * the ObjectPool and fits the click area to it; the null state gives the visual back.
 * UpdatePresence turns the state and isHidden into what can be seen, clicked and found in the
 * CityController's list, and has to run after either of them changes. A news flash and a mission
 * on offer share one place on the visual, so the end of a flash checks for missions again.
 */
namespace Figwick.City;

/// <summary>Somebody to talk to and to fight. The state says what they look like, what they say and which figures they field.</summary>
public sealed class CityEntityNPC : CityEntity
{
    InterfaceItem? _uiItem;
    SolidCollider? _boxCollider;
    /// <summary>
    /// Kept from OnStart, as is the communicator, so that OnDestroyed lets go of the very objects
    /// that were subscribed to, whatever the static instances hold by then.
    /// </summary>
    CameraPinchZoomer? _zoomer;
    Communicator? _communicator;

    public List<CityEntityStateNPC> states = [];
    /// <summary>The guid of their <see cref="NPCDefinition"/>.</summary>
    public string npcGuid = "";
    /// <summary>Where the hero stands to talk; the nearest node, if not set.</summary>
    public PathNode? nearestNode;

    public override IReadOnlyList<CityEntityState> allStates => states;
    /// <summary>
    /// Looked up at the first read and then kept, so npcGuid must be set before that. A lookup that
    /// finds nothing isn't kept and is tried again at the next read.
    /// </summary>
    public NPCDefinition? npcDefinition => field ??= GameManager.instance.npcDatabase.GetNPCDef(npcGuid);
    public string characterName => npcDefinition?.displayName ?? "";
    /// <summary>What is seen of them; none in the null state.</summary>
    public CityNPCNew? cityNPC { get; private set; }

    /// <summary>Not out today, whatever the state.</summary>
    [NotContent]
    public bool isHidden
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            UpdatePresence();
        }
    }

    /// <summary>Content calls it for a click on the star or the bubble over their head, too.</summary>
    public void HandleOnClick(InterfaceItem _)
    {
        if (!Enabled || CityView.IsMapShown) return;
        cityNPC?.PlayTap();
        Interact();
    }

    public void Interact() => EventMessenger.Instance.Raise(new NPCEntityInteractEvent(this));

    public void FaceTarget(SceneObject target) => cityNPC?.Face(target, npcDefinition);

    /// <summary>
    /// Only two types of daily mission can need somebody. Any other type, no daily mission at all,
    /// or a missing definition gives false.
    /// </summary>
    public bool NeededInActiveDailyMission() => npcDefinition is not null && Player.instance.currentDailyMission switch
    {
        { type: DailyMissionType.DefeatNPC } daily => daily.battleConfig?.npcGuid == npcGuid,
        { type: DailyMissionType.Shopping } daily => daily.missionLocationNPC == npcGuid,
        _ => false,
    };

    /// <summary>Shows the bubble while the state has a side mission to give.</summary>
    public void CheckForMissionActivation(CityEntityStateNPC state)
    {
        // The order decides which mission is offered: with no mission in the greeting, 7 in the
        // main talk and 9 before the battle, 7 is passed on. Missing talks are skipped, and -1 is
        // passed if none has a mission.
        Conversation?[] talks = [state.greetingConversation, state.mainConversation, state.preBattleConversation];
        cityNPC?.ShowMissionOffer(Array.Find(talks, static talk => talk?.missionUID >= 0)?.missionUID ?? -1);
    }

    protected override void OnCreated()
    {
        _uiItem = GetComponent<InterfaceItem>();
        _boxCollider = GetComponent<SolidCollider>();
        _uiItem?.Clicked += HandleOnClick;
    }

    protected override void OnStart()
    {
        // Set before base.OnStart, because TakeVisual needs the communicator to find a flash that
        // is already running when a state is entered.
        _zoomer = CityController.instance?.pinchZoomer;
        _communicator = Communicator.instance;
        GetComponent<TransformLink>()?.LinkTo = CityController.instance?.cameraHolder;
        _zoomer?.ZoomedIn += HandleZoom;
        _zoomer?.ZoomedOut += HandleZoom;
        _communicator?.NewsFlashStarted += HandleNewsFlashStarted;
        _communicator?.NewsFlashEnded += HandleNewsFlashEnded;
        base.OnStart();
    }

    protected override void OnDestroyed()
    {
        // The zoomer and the communicator would otherwise go on calling an entity that is gone.
        _zoomer?.ZoomedIn -= HandleZoom;
        _zoomer?.ZoomedOut -= HandleZoom;
        _communicator?.NewsFlashStarted -= HandleNewsFlashStarted;
        _communicator?.NewsFlashEnded -= HandleNewsFlashEnded;
        CityController.instance?.RemoveActiveNPCEntity(this);
    }

    protected override void InitState(CityEntityState entered)
    {
        var state = (CityEntityStateNPC)entered;
        // The state's own prefab goes before that of the definition. If both are empty, no visual
        // is taken.
        string path = state.prefabPathOverride != "" ? state.prefabPathOverride : npcDefinition?.prefabPath ?? "";
        if (path != "") TakeVisual(path);
        // Comes after TakeVisual, so that a new visual also obeys isHidden. The bubble needs the
        // new visual too, and the talk begins once all of this is in place.
        UpdatePresence();
        CheckForMissionActivation(state);
        if (state.immediateConversation is { } talk) CityController.instance?.HandleShowDialogue(talk, npcEntity: this, npcState: state);
    }

    protected override void InitNullState()
    {
        ReturnVisual();
        UpdatePresence();
    }

    protected override void HandleMissionAdded(int missionUID, bool isFromTalk)
    {
        // First, so that the bubble is judged by the state that holds now that the mission has
        // been added.
        ReevaluateActiveState();
        if (activeState is CityEntityStateNPC state) CheckForMissionActivation(state);
    }

    void TakeVisual(string path)
    {
        // The old visual goes back before another is taken, so the entity holds one at most.
        ReturnVisual();
        cityNPC = ObjectPool.GetObjectFromResourceBelow(path, Object)?.GetComponent<CityNPCNew>();
        if (!cityNPC)
        {
            Log.Error("There is no valid prefab for this City NPC Entity in its currenty state", this);
            return;
        }
        cityNPC.GiveVoice(npcDefinition);
        if (_boxCollider && cityNPC.boxCollider)
        {
            // Clicks land on the entity's own collider, so it takes the shape of the present
            // visual.
            _boxCollider.Size = cityNPC.boxCollider.Size;
            _boxCollider.Offset = cityNPC.boxCollider.Offset;
        }
        // A new visual has missed the zooms and the flash that came before it, so both are caught
        // up on here.
        HandleZoom();
        if (_communicator?.activeNewsFlash is { } news) HandleNewsFlashStarted(news);
    }

    void ReturnVisual()
    {
        // The mark comes off before the visual is pooled, or it would still be there when the
        // visual is next taken out.
        NewsFlashMark.Remove(cityNPC?.landmark);
        ObjectPool.PoolObject(cityNPC?.Object, instant: true);
        cityNPC = null;
    }

    void UpdatePresence()
    {
        // Takes both an active state and not being hidden. The list is told at every call, even if
        // nothing has changed for it.
        bool isPresent = activeState is not null && !isHidden;
        cityNPC?.Object.SetActive(!isHidden);
        _uiItem?.Enabled = isPresent;
        _boxCollider?.Enabled = isPresent;
        if (isPresent) CityController.instance?.AddActiveNPCEntity(this);
        else CityController.instance?.RemoveActiveNPCEntity(this);
    }

    // On the map their icon stands for them.
    void HandleZoom() => cityNPC?.SetVisible(!CityView.IsMapShown);

    void HandleNewsFlashStarted(NewsFlash newsFlash)
    {
        if (KeepsShopOf(newsFlash)) NewsFlashMark.Put(cityNPC?.landmark, newsFlash);
    }

    void HandleNewsFlashEnded(NewsFlash newsFlash)
    {
        // The end of another shop's flash must not remove the mark of this one.
        if (!KeepsShopOf(newsFlash)) return;
        NewsFlashMark.Remove(cityNPC?.landmark);
        // The news had taken the place of the icon for a mission on offer.
        if (activeState is CityEntityStateNPC state) CheckForMissionActivation(state);
    }

    /// <summary>
    /// Looks at the first Shop button only. A shopUID of -1 means no shop, so a flash whose target
    /// is -1 matches nobody.
    /// </summary>
    bool KeepsShopOf(NewsFlash newsFlash) =>
        npcDefinition?.convoButtonConfigs.FirstOrDefault(static button => button.type == ConvoButtonType.Shop) is { shopUID: not -1 } shop
        && shop.shopUID == newsFlash.targetShopUID;
}
