namespace Figwick.City;

public sealed class CityEntityStateEvent : CityEntityState
{
    /// <summary>One for each of the entity's visual objects; those beyond the list are shown.</summary>
    public bool[] visualObjectActiveStates { get; init; } = [];
    /// <summary>Its actions, in order. A state without any takes no taps.</summary>
    public CityEntityEventConfig[] eventConfigs { get; init; } = [];

    public bool Shows(int visualObject) => visualObject >= visualObjectActiveStates.Length || visualObjectActiveStates[visualObject];
}

/// <summary>What sets an action off: a tap, or its state being entered, which happens again at each load of the scene.</summary>
public enum CityEntityEventTriggerType { Interact, Auto }

public enum CityEntityEventType
{
    None, EngineEvent, StartConversation, EnterShop, LoadScene, ActivateMission, SetTrigger, RewardPlayer, Teleport, PlayAnimation,
    UpdateMission, Save, PlaySound, StartTournament, CompleteMission, CollectGUIDForMission,
}

/// <summary>One action of an event spot. Each type reads only its own fields.</summary>
public sealed class CityEntityEventConfig
{
    public CityEntityEventTriggerType trigger { get; init; }
    public CityEntityEventType type { get; init; }
    public Call[] engineEvent { get; init; } = [];
    public Conversation? conversation { get; init; }
    [NameOf(Named.Shop)] public int shopUID { get; init; }
    public string sceneName { get; init; } = "";
    public string pathNodeName { get; init; } = "";
    [NameOf(Named.Mission)] public int missionUID { get; init; }
    public string targetMessage { get; init; } = "";
    public string triggerName { get; init; } = "";
    public PlayerReward[] rewards { get; init; } = [];
    /// <summary>Where a teleport leads.</summary>
    public PathNode? pathNode { get; init; }
    public Animator? animator { get; init; }
    public string stateName { get; init; } = "";
    /// <summary>What had happened before the scene began isn't played again: only its end is shown.</summary>
    public bool gotoEndIfFirst { get; init; }
    public string soundPath { get; init; } = "";
    public string soundGroup { get; init; } = WXAudioManager.SFX_GROUP;
    public float volume { get; init; } = 1;
    public bool loop { get; init; }
    public TournamentDefinition? tournament { get; init; }
}
