namespace Figwick.City;

/// <summary>
/// A building whose role follows the story: a tournament, a talk, a way into another scene, or the end of a mission. It plays the first
/// of its roles that is open, and takes no taps without one.
/// </summary>
public sealed class CityEvent : Component, IInteractiveBuilding
{
    const string NoteOnTheDoor = StoryBook.MainFolder + "PQ-CONVO_TOURNYREQ_SIXFIGS";

    CityShopSign? _shopSign;
    Communicator? _communicator;

    public List<CityEventData> eventData = [];
    /// <summary>The nearest node, if not set.</summary>
    public PathNode? closestNode;

    /// <summary>After each look at the roles: whether one is open, and which.</summary>
    public event Action<bool, CityEventData?>? EventEnabled;
    public event Action<bool>? OpenStatusUpdated;

    /// <summary>The building's animator; the one on its own object, if not set.</summary>
    public Animator? animator { get => field ??= GetComponent<Animator>(); set; }
    public CityEventData? activeEventData { get; private set; }
    public bool shouldEnable => activeEventData is not null;
    /// <summary>The tournament that is held here, or will be next. Missions find the hall by it.</summary>
    public TournamentDefinition? tournamentDef { get; private set; }
    public Action interactionFunction => HandleOnClick;

    bool IsTournamentClosed => tournamentDef is { timeOfDay: var hours } && !hours.Includes(Communicator.IsDay);

    public void ForceCheckShouldEnable()
    {
        activeEventData?.disabledSceneObject?.SetActive(true);
        ChooseRole();
        activeEventData?.disabledSceneObject?.SetActive(false);
        GetComponent<InterfaceItem>()!.Enabled = shouldEnable;
        ShowWhetherOpen();
        EventEnabled?.Invoke(shouldEnable, activeEventData);
    }

    public void CheckBuildingPad() =>
        OpenStatusUpdated?.Invoke(shouldEnable && (!_shopSign || _shopSign.activeState == CityShopSign.State.None));

    /// <summary>Content calls it for a click on the mat, too.</summary>
    public void HandleOnClick()
    {
        Log.Info("Handle on click");
        if (!shouldEnable || CityView.IsMapShown || CityController.instance is not { } city || !city.CanPlayerInteract()) return;
        closestNode ??= city.GetNearestPathNodeToPosition(Object.Position);
        CityBuilding.PlayTap(animator);
        city.cityCharacter.MoveToInteractiveNode(closestNode, InteractWithEvent);
    }

    protected override void OnCreated()
    {
        _shopSign = Object.GetComponentBelow<CityShopSign>(inactiveToo: true);
        GetComponent<InterfaceItem>()!.Clicked += _ => HandleOnClick();
        CityBuilding.JoinToHouse(GetComponent<Collider>(), animator);
    }

    protected override void OnEnabled() => StartRoutine(SetupCityEvent());

    protected override void OnDisabled()
    {
        Player.instance.MissionCollected -= HandleMissionCollected;
        _communicator?.StartDayTime -= ForceCheckShouldEnable;
        _communicator?.StartNightTime -= ForceCheckShouldEnable;
    }

    IEnumerator<Wait> SetupCityEvent()
    {
        yield return Wait.EndOfFrame;
        Player.instance.MissionCollected += HandleMissionCollected;
        _communicator = Communicator.instance;
        _communicator?.StartDayTime += ForceCheckShouldEnable;
        _communicator?.StartNightTime += ForceCheckShouldEnable;
        ForceCheckShouldEnable();
    }

    void HandleMissionCollected(int _) => ForceCheckShouldEnable();

    void ChooseRole()
    {
        activeEventData = null;
        tournamentDef = null;
        foreach (CityEventData role in eventData)
        {
            // If the open role has no tournament, the building already announces that of the next role which has one.
            if (activeEventData?.activatesTournament is null) tournamentDef = role.activatesTournament ?? tournamentDef;
            if (shouldEnable) break;
            if (role is { hasEnded: true, hidesChildrenWhenInvalid: true }) HideChildren();
            if (role.isOpen) activeEventData = role;
        }
        if (tournamentDef is not null && CityController.instance is { } city && !city.tournamentBuildings.Contains(Object))
            city.tournamentBuildings.Add(Object);
    }

    void ShowWhetherOpen()
    {
        bool isClosed = IsTournamentClosed;
        _shopSign?.ShowHours(isOpen: !isClosed, Communicator.IsDay);
        CityBuilding.PlayLoop(animator, isOpen: shouldEnable && !isClosed);
        CheckBuildingPad();
    }

    void HideChildren()
    {
        foreach (SceneObject child in Object.Children) child.SetActive(false);
    }

    void InteractWithEvent()
    {
        CityController city = CityController.instance!;
        city.cityCharacter.StopMove();
        if (activeEventData is { completesMissionUID: >= 0 } ending) EndMission(ending);
        // The end of the mission may have closed the role.
        if (activeEventData is not { } role) return;
        if (role.activatesTournament is not null && !IsTournamentClosed)
        {
            if (Player.instance.isActivePartyFull) EventMessenger.Instance.Raise(new StartTournamentEvent(tournamentDef));
            else city.HandleShowDialogue(Resources.Load<Conversation>(NoteOnTheDoor)!, showExitButton: true);
        }
        else if (role.activatesScene != "")
            EventMessenger.Instance.Raise(new ExitCityEvent(role.activatesScene, "", startFacingRight: false));
        else if (role.initialConversation is { } talk) city.HandleShowDialogue(talk, showExitButton: true);
    }

    void EndMission(CityEventData role)
    {
        if (!Player.instance.HasActiveMission(role.completesMissionUID)) return;
        CommunicatorManager.instance.CompleteAndPay(role.completesMissionUID, collect: true);
        if (role.hidesChildrenWhenInvalid) HideChildren();
    }
}
