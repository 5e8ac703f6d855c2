namespace Figwick.City;

/// <summary>
/// A bystander, or somebody whom a scene of the story calls up. They come and go with missions and the time of day, and turn to
/// whoever taps them, but never talk: talkers are <see cref="CityEntityNPC"/>s. This file decides whether they are there.
/// </summary>
public sealed partial class CityNPC() : InViewChecker(margin: 0.2f, farFactor: 4, lastIndex: 12)
{
    InterfaceItem _uiItem;
    CityController? _city;
    Communicator? _communicator;
    FlashSaleController? _flashSale;

    public CharacterName character;
    public string spawnSetupName = "";
    public TimeOfDay timeOfDay;
    /// <summary>When the person is in the city. Of several entries that hold, the last one counts.</summary>
    public List<CityNPCData> npcData = [];
    public bool flipCharacter;

    public CityNPCData? activeNPCData { get; private set; }
    /// <summary>They are in the city now.</summary>
    public bool shouldEnable { get; private set; }
    public bool defeatedNPC { get; private set; }
    public Conversation? conversationDefeated { get; private set; }
    /// <summary>None before they first appear.</summary>
    public CityNPCNew? visual { get; private set; }

    /// <summary>Known by their <see cref="character"/>, unless content gives somebody whom no city has.</summary>
    public NPCDefinition? npcDef { get => field ??= GameManager.instance.npcDatabase.GetNPCDefByType(character); set; }
    public string Guid
    {
        get
        {
            if (npcDef is null) return "";
            return character == CharacterName.Muttlin ? npcDef.guid + spawnSetupName : npcDef.guid;
        }
    }
    public LayeredControllerKit? AnimController => visual?.animatorController;

    /// <summary>Makes somebody appear at an object, with all that they need.</summary>
    public static CityNPC Create(SceneObject place, CharacterName character, CityNPCData data)
    {
        CityNPC npc = Resources.Load<SceneObject>("Prefabs/City/Population/Bystander")!.Copy(place).GetComponent<CityNPC>()!;
        npc.character = character;
        npc.npcData = [data];
        npc.activeNPCData = data;
        npc.EnableNPC();
        return npc;
    }

    public void EnableNPC()
    {
        shouldEnable = true;
        if (!visual && npcDef is { prefabPath: not "" })
        {
            visual = Resources.Load<SceneObject>(npcDef.prefabPath)?.Copy(Object).GetComponent<CityNPCNew>();
            visual?.GiveVoice(npcDef);
        }
        if (flipCharacter) visual?.Flip();
        if (AnimController) DayNightCard.instance?.AddAnimationControllerToTint(AnimController);
        ShowBelongings(true);
        ShowIcons();
        if (activeNPCData is { poofsIn: true } && !_hasPoofedIn) StartRoutine(PoofInNpc());
        if (CityController.instance is { } city && !city.activeNpcs.Contains(this)) city.activeNpcs.Add(this);
    }

    public void DisableNPC()
    {
        shouldEnable = false;
        activeNPCData?.disablesSceneObject?.SetActive(true);
        if (activeNPCData is { poofsOut: true } && visual is { Object.IsActive: true }) StartRoutine(PoofOutNpc());
        else visual?.Object.SetActive(false);
        RemoveAnimationControllerFromDayNight();
        ShowBelongings(false);
        CityController.instance?.activeNpcs.Remove(this);
    }

    public void RemoveAnimationControllerFromDayNight()
    {
        if (AnimController is { } controller) DayNightCard.instance?.RemoveAnimationControllerToTint(controller);
    }

    public void CheckShouldEnable()
    {
        // The villain comes and goes only when the story says so.
        if (character == CharacterName.Grevane) return;
        bool isSale = FlashSaleController.IsOn;
        if (isSale && activeNPCData?.disablesSceneObject != null) return;
        if (isSale || !timeOfDay.Includes(Communicator.IsDay) || !ChooseEntry())
        {
            DisableNPC();
            return;
        }
        CityNPCData data = activeNPCData!;
        EnableNPC();
        data.disablesSceneObject?.SetActive(false);
        conversationDefeated = data.battleComplete.GetRandomItem();
        if (data.initialConversation is { } talk) CheckForMoveAfterConvo(talk.Name, initialCheck: true);
    }

    protected override void OnCreated()
    {
        _uiItem = GetComponent<InterfaceItem>()!;
        _uiItem.Clicked += OnNPCClicked;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _city = CityController.instance;
        _communicator = Communicator.instance;
        _flashSale = FlashSaleController.instance;
        GetComponent<TransformLink>()?.LinkTo = _city?.cameraHolder;
        if (npcDef is { } person && GetComponent<SolidCollider>() is { } box)
        {
            box.Size = person.colliderSize;
            box.Offset = person.colliderCenter;
        }
        _city?.FinishedDialogue += HandleChange;
        _communicator?.StartDayTime += HandleChange;
        _communicator?.StartNightTime += HandleChange;
        _flashSale?.FlashSaleStarted += HandleChange;
        _flashSale?.FlashSaleEnded += HandleChange;
        Player.instance.MissionAdded += HandleMissionAdded;
        Player.instance.MissionCompleted += HandleMission;
        Player.instance.MissionCollected += HandleMission;
        Player.instance.MissionUpdated += HandleMission;
        Player.instance.GameKeyTotalChange += HandleChange;
        CheckShouldEnable();
    }

    protected override void OnEnabled() => _isPoofing = false;

    protected override void OnStep()
    {
        if (!_isPoofing && shouldEnable) visual?.Object.SetActive(IsAlwaysShown || IsWanted(ShownAfterMap));
    }

    protected override void OnDestroyed()
    {
        _city?.activeNpcs.Remove(this);
        RemoveAnimationControllerFromDayNight();
        _city?.FinishedDialogue -= HandleChange;
        _communicator?.StartDayTime -= HandleChange;
        _communicator?.StartNightTime -= HandleChange;
        _flashSale?.FlashSaleStarted -= HandleChange;
        _flashSale?.FlashSaleEnded -= HandleChange;
        Player.instance.MissionAdded -= HandleMissionAdded;
        Player.instance.MissionCompleted -= HandleMission;
        Player.instance.MissionCollected -= HandleMission;
        Player.instance.MissionUpdated -= HandleMission;
        Player.instance.GameKeyTotalChange -= HandleChange;
    }

    void HandleMissionAdded(int missionUID, bool isFromTalk) => HandleChange();
    void HandleMission(int missionUID) => HandleChange();

    void HandleChange()
    {
        if (IsActiveAndEnabled) CheckShouldEnable();
    }

    /// <summary>Goes through the entries, and tells whether they leave this person in the city.</summary>
    bool ChooseEntry()
    {
        defeatedNPC = Player.instance.HasDefeatedNPC(Guid);
        bool isPresent = false;
        foreach (CityNPCData data in npcData)
        {
            isPresent = data.IsPresent(byEarlierEntry: isPresent);
            if (!isPresent) continue;
            activeNPCData = data;
            _conversation = data.ChooseConversation() ?? _conversation;
        }
        return isPresent;
    }

    /// <summary>
    /// Shows or hides everything that the scene has put below this person, and takes taps on them only while they are there.
    /// </summary>
    void ShowBelongings(bool show)
    {
        _uiItem.Enabled = show;
        GetComponent<Collider>()?.Enabled = show;
        foreach (SceneObject child in Object.Children)
            if (child != visual?.Object) child.SetActive(show);
    }
}
