using static Figwick.City.CityEntityEventType;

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
    [ReadBy(EngineEvent)] public Call[] engineEvent { get; init; } = [];
    [ReadBy(StartConversation)] public Conversation? conversation { get; init; }
    [ReadBy(EnterShop), NameOf(Named.Shop)] public int shopUID { get; init; } = -1;
    [ReadBy(LoadScene)] public string sceneName { get; init; } = "";
    [ReadBy(LoadScene, IsOptional = true)] public string pathNodeName { get; init; } = "";
    [ReadBy(ActivateMission, CompleteMission, CollectGUIDForMission), NameOf(Named.Mission)] public int missionUID { get; init; } = -1;
    [ReadBy(UpdateMission)] public string targetMessage { get; init; } = "";
    [ReadBy(SetTrigger)] public string triggerName { get; init; } = "";
    [ReadBy(RewardPlayer)] public PlayerReward[] rewards { get; init; } = [];
    /// <summary>Where a teleport leads.</summary>
    [ReadBy(Teleport)] public PathNode? pathNode { get; init; }
    [ReadBy(PlayAnimation)] public Animator? animator { get; init; }
    [ReadBy(PlayAnimation), StateName] public string stateName { get; init; } = "";
    /// <summary>What had happened before the scene began isn't played again: only its end is shown.</summary>
    public bool gotoEndIfFirst { get; init; }
    [ReadBy(PlaySound)] public string soundPath { get; init; } = "";
    public string soundGroup { get; init; } = WXAudioManager.SFX_GROUP;
    public float volume { get; init; } = 1;
    public bool loop { get; init; }
    [ReadBy(StartTournament)] public TournamentDefinition? tournament { get; init; }
}
