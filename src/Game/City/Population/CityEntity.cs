namespace Figwick.City;

/// <summary>
/// Something in a city that changes with the story. It shows the last of its states whose conditions hold, or its null state, and looks
/// again whenever something that a condition reads may have changed.
/// </summary>
public abstract class CityEntity : Component
{
    const int NullState = -1;

    bool _isInitialized;
    int _stateChangeCount;
    Communicator? _communicator;
    CoreGameTutorial? _tutorial;

    /// <summary>Missions that collect this entity remember it by this id.</summary>
    public string guid = "";

    /// <summary>After each look at the states, also when it has changed nothing.</summary>
    public event Action<CityEntity>? StateChanged;

    public abstract IReadOnlyList<CityEntityState> allStates { get; }
    /// <summary>None in the null state.</summary>
    public CityEntityState? activeState { get; private set; }
    /// <summary>-1 in the null state.</summary>
    public int activeIndex { get; private set; }
    /// <summary>No second state has been entered yet: what it shows is what the scene began with.</summary>
    public bool isFirstState => _isInitialized && _stateChangeCount <= 1;

    public bool IsStateValid(CityEntityState state) => state.Holds(guid);

    public void ReevaluateActiveState()
    {
        if (allStates.Count == 0) return;
        int index = allStates.Count - 1;
        while (index >= 0 && !(allStates[index].isActive && IsStateValid(allStates[index]))) index--;
        SetActiveState(index);
    }

    public void SetActiveState(int index)
    {
        if (index == NullState)
        {
            activeState = null;
            activeIndex = NullState;
            InitNullState();
        }
        else if (allStates.ElementAtOrDefault(index) is { } state && state != activeState)
        {
            activeState = state;
            activeIndex = index;
            _stateChangeCount++;
            InitState(state);
        }
        StateChanged?.Invoke(this);
    }

    protected abstract void InitState(CityEntityState state);
    protected abstract void InitNullState();

    protected virtual void HandleMissionAdded(int missionUID, bool isFromTalk) => ReevaluateActiveState();

    protected override void OnStart()
    {
        _isInitialized = true;
        InitListeners();
    }

    protected override void OnEnabled()
    {
        if (_isInitialized) InitListeners();
    }

    protected override void OnDisabled()
    {
        if (_isInitialized) RemoveListeners();
    }

    /// <summary>
    /// Starts the tournament if the player has a full party of six figures. Otherwise a talk tells the player that they need one.
    /// </summary>
    protected static void EnterTournament(TournamentDefinition? tournament)
    {
        if (Player.instance.isActivePartyFull) EventMessenger.Instance.Raise(new StartTournamentEvent(tournament));
        else if (TournamentDefinition.Refusal is { } talk) EventMessenger.Instance.Raise(new StartConversationEvent(talk));
    }

    protected static void EnterShop(int shopUID, ShopInventory? inventory) =>
        EventMessenger.Instance.Raise(new EnterShopEvent(GameManager.instance.shopDatabase.GetShopDef(shopUID), inventory));

    void HandleChange<T>(T _) => ReevaluateActiveState();

    void InitListeners()
    {
        _communicator = Communicator.instance;
        _tutorial = CoreGameTutorial.instance;
        _communicator?.StartDayTime += ReevaluateActiveState;
        _communicator?.StartNightTime += ReevaluateActiveState;
        _communicator?.NewsFlashStarted += HandleChange;
        _tutorial?.StepComplete += HandleChange;
        CityCharacter.CharacterTypeChanged += HandleChange;
        Player player = Player.instance;
        player.TriggerSet += HandleChange;
        player.TriggerUnset += HandleChange;
        player.MissionAdded += HandleMissionAdded;
        player.MissionCompleted += HandleChange;
        player.MissionUpdated += HandleChange;
        player.InventoryChanged += ReevaluateActiveState;
        player.CurrencyUpdated += HandleChange;
        player.RainbowCurrencyUpdated += HandleChange;
        player.DefeatedNPC += HandleChange;
        player.CharacterCollectionChanged += ReevaluateActiveState;
        player.PartyChanged += ReevaluateActiveState;
        player.ConversationPlayed += HandleChange;
        ReevaluateActiveState();
    }

    void RemoveListeners()
    {
        _communicator?.StartDayTime -= ReevaluateActiveState;
        _communicator?.StartNightTime -= ReevaluateActiveState;
        _communicator?.NewsFlashStarted -= HandleChange;
        _tutorial?.StepComplete -= HandleChange;
        CityCharacter.CharacterTypeChanged -= HandleChange;
        Player player = Player.instance;
        player.TriggerSet -= HandleChange;
        player.TriggerUnset -= HandleChange;
        player.MissionAdded -= HandleMissionAdded;
        player.MissionCompleted -= HandleChange;
        player.MissionUpdated -= HandleChange;
        player.InventoryChanged -= ReevaluateActiveState;
        player.CurrencyUpdated -= HandleChange;
        player.RainbowCurrencyUpdated -= HandleChange;
        player.DefeatedNPC -= HandleChange;
        player.CharacterCollectionChanged -= ReevaluateActiveState;
        player.PartyChanged -= ReevaluateActiveState;
        player.ConversationPlayed -= HandleChange;
    }
}
