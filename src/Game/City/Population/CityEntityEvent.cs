/*
 * Runs the actions that content lists for a spot in the city. HandleOnClick only announces a tap;
 * the tap actions of the active state run when Interact is called, and the Auto actions run from
 * InitState as soon as a state is entered. Both ways lead through ProcessEvents, which picks by
 * trigger, to ProcessEvent, which carries out one action by its type. The collider follows the
 * state, so that a spot with nothing to offer takes no taps.
 */
namespace Figwick.City;

/// <summary>A spot that acts at a tap, or by itself when a state is entered. Things may come and go with its states.</summary>
public sealed class CityEntityEvent : CityEntity
{
    /// <summary>
    /// Null if the object has no collider; the spot can then still run its Auto actions.
    /// </summary>
    Collider? _boxCollider;

    public List<CityEntityStateEvent> states = [];
    /// <summary>Where the hero walks first. Without one it happens wherever he stands.</summary>
    public PathNode? interactNode;
    /// <summary>Each state says which of them it shows. The null state shows none.</summary>
    public SceneObject[] visualObjects = [];

    public override IReadOnlyList<CityEntityState> allStates => states;

    public void Interact()
    {
        // Without an active state the pattern doesn't match, and nothing runs.
        if (activeState is CityEntityStateEvent state) ProcessEvents(state, CityEntityEventTriggerType.Interact);
    }

    public void HandleOnClick(InterfaceItem _)
    {
        if (Enabled && !CityView.IsMapShown) EventMessenger.Instance.Raise(new EventEntityInteractEvent(this));
    }

    /// <summary>
    /// Carries out one action whatever its trigger says, since the choice by trigger is made in
    /// ProcessEvents. The type None has no case and does nothing.
    /// </summary>
    public void ProcessEvent(CityEntityEventConfig config)
    {
        EventMessenger bus = EventMessenger.Instance;
        switch (config.type)
        {
            case CityEntityEventType.EngineEvent: Call.MakeAll(config.engineEvent, Object); break;
            case CityEntityEventType.StartConversation: bus.Raise(new StartConversationEvent(config.conversation)); break;
            case CityEntityEventType.EnterShop: EnterShop(config.shopUID, inventory: null); break;
            case CityEntityEventType.LoadScene:
                bus.Raise(new ExitCityEvent(config.sceneName, config.pathNodeName, startFacingRight: false));
                break;
            case CityEntityEventType.ActivateMission: Player.instance.AddMission(config.missionUID); break;
            case CityEntityEventType.SetTrigger: Player.instance.SetTrigger(config.triggerName); break;
            case CityEntityEventType.RewardPlayer:
                Log.Info("Start showing reward from entity event");
                CityReward.instance?.ShowPlayerRewards(config.rewards);
                break;
            case CityEntityEventType.Teleport: bus.Raise(new TeleportEvent(config.pathNode, stopMovement: true)); break;
            case CityEntityEventType.PlayAnimation: PlayAnimation(config); break;
            case CityEntityEventType.UpdateMission: Report(config.targetMessage); break;
            case CityEntityEventType.Save: Player.instance.Save(); break;
            case CityEntityEventType.PlaySound: PlaySound(config); break;
            case CityEntityEventType.StartTournament: EnterTournament(config.tournament); break;
            case CityEntityEventType.CompleteMission: Player.instance.CompleteMission(config.missionUID, autoCollect: false); break;
            case CityEntityEventType.CollectGUIDForMission: CollectFor(config.missionUID); break;
        }
    }

    protected override void OnCreated()
    {
        _boxCollider = GetComponent<Collider>();
        GetComponent<InterfaceItem>()?.Clicked += HandleOnClick;
    }

    protected override void InitState(CityEntityState entered)
    {
        // The cast holds because allStates hands out only the list of CityEntityStateEvent.
        var state = (CityEntityStateEvent)entered;
        // Matched by index: with three visuals and the flags [true, false], the first is shown,
        // the second hidden, and the third shown because it lies beyond the list. Empty slots are
        // skipped.
        for (int i = 0; i < visualObjects.Length; i++) visualObjects[i]?.SetActive(state.Shows(i));
        // A state with nothing but Auto actions turns the collider off.
        _boxCollider?.Enabled = state.eventConfigs.Any(static config => config.trigger == CityEntityEventTriggerType.Interact);
        // Last, since an action may lead on to another state at once.
        ProcessEvents(state, CityEntityEventTriggerType.Auto);
    }

    protected override void InitNullState()
    {
        _boxCollider?.Enabled = false;
        foreach (SceneObject visual in visualObjects) visual?.SetActive(false);
    }

    void ProcessEvents(CityEntityStateEvent state, CityEntityEventTriggerType trigger)
    {
        // Runs in the order of the array and keeps to the state it was given: if an action leads
        // on to another state, the rest of this list still runs afterwards.
        foreach (CityEntityEventConfig config in state.eventConfigs)
            if (config.trigger == trigger) ProcessEvent(config);
    }

    void PlayAnimation(CityEntityEventConfig config)
    {
        // Starts at 1, the end, only if the config asks for it and this is the entity's first
        // state; a state entered later plays from 0.
        config.animator?.Play(config.stateName, from: config.gotoEndIfFirst && isFirstState ? 1 : 0);
        config.animator?.Apply();
    }

    static void PlaySound(CityEntityEventConfig config) =>
        WXAudioManager.instance?.PlayClipFromResources(config.soundPath, config.soundGroup, volume: config.volume, loop: config.loop);

    static void Report(string message) => CommunicatorManager.instance.UpdateMissionWithTargetMessage(message, 1);

    void CollectFor(int missionUID)
    {
        // Leaves if the player has no record of the mission or the guid is already in it, so this
        // spot counts once per mission. Condition_GUIDCollected reads the same list.
        if (Player.instance.GetMissionData(missionUID) is not { } record || record.collectedGUIDs.Contains(guid)) return;
        string? title = GameManager.instance.communicatorDatabase.GetMission(missionUID)?.title;
        Log.Info($"Add GUID: {guid} to collected GUIDs for mission: {title}");
        record.collectedGUIDs.Add(guid);
    }
}
