namespace Figwick.City;

/// <summary>When a <see cref="CityNPC"/> is in the city, and what it does there. A uid of -1 asks for nothing.</summary>
public sealed class CityNPCData
{
    [NameOf(Named.Mission)] public int activeOnCompletedMissionUID { get; init; } = -1;
    [NameOf(Named.Mission)] public int activeOnActiveMissionUID { get; init; } = -1;
    [NameOf(Named.Mission)] public int hidesOnCompletedMissionUID { get; init; } = -1;

    public bool poofsIn { get; init; }
    public bool poofsOut { get; init; }
    /// <summary>Hidden while they are there.</summary>
    public SceneObject? disablesSceneObject { get; init; }
    /// <summary>They move to <see cref="moveToPosition"/> after the initial conversation.</summary>
    public bool movesAfterConversation { get; init; }
    public SceneObject? moveToPosition { get; init; }
    /// <summary>With a team they have a fighter's icon.</summary>
    public List<TournamentRoundFigureData> figures { get; init; } = [];

    public Conversation? initialConversation { get; init; }
    /// <summary>Said while the mission that they gave is running.</summary>
    public Conversation? activeConversation { get; init; }
    public Conversation? missionCompleteConversation { get; init; }
    /// <summary>Said instead of the initial conversation while something that it requires is missing, or once it is out of date.</summary>
    public Conversation? alternateConversation { get; init; }
    /// <summary>If there is no alternate conversation, one of these is said in its place.</summary>
    public List<Conversation> firstMessage { get; init; } = [];
    public List<Conversation> preBattleConversations { get; init; } = [];
    public List<Conversation> battleComplete { get; init; } = [];

    public bool requiresPreviousConvoPlayed { get; init; }
    public Conversation? requiredConversation { get; init; }
    public bool requiresMissionItem { get; init; }
    /// <summary>The key of a number in the save that must not be 0.</summary>
    public string requiredMissionItemName { get; init; } = "";
    public bool alternateConvoAfterDays { get; init; }
    /// <summary>So many days after the end of <see cref="activeOnCompletedMissionUID"/> the initial conversation is out of date.</summary>
    public int daysAfterMissionPlayAlternateConvo { get; init; }

    static Player Player => Player.instance;

    bool LacksItem => requiresMissionItem && SaveUtility.GetInt(requiredMissionItemName) == 0;
    bool LacksEarlierTalk => requiresPreviousConvoPlayed && requiredConversation is { } earlier && !Player.IsConversationPlayed(earlier);
    bool IsOutOfDate => alternateConvoAfterDays && Player.GetMissionCompletedData(activeOnCompletedMissionUID) is { } end
        && Player.currentDay >= end.dayCompleted + daysAfterMissionPlayAlternateConvo;
    Conversation? Fallback => alternateConversation ?? firstMessage.GetRandomItem();

    /// <summary>Somebody whom an earlier entry has called stays, unless this one sends them away.</summary>
    public bool IsPresent(bool byEarlierEntry)
    {
        if (Player.HasMissionCompleted(hidesOnCompletedMissionUID)) return false;
        return byEarlierEntry || activeOnCompletedMissionUID == -1
            || Player.GetMissionData(activeOnActiveMissionUID) is { completed: false }
            || Player.GetMissionData(activeOnCompletedMissionUID) is { completed: true }
            || Player.HasMissionCompleted(activeOnCompletedMissionUID);
    }

    /// <summary>What the person has to say now. None if this entry doesn't change that.</summary>
    public Conversation? ChooseConversation()
    {
        if (initialConversation is not { } talk) return null;
        if (talk.missionUID >= 0) return AboutOwnMission(talk);
        return AboutAlternateMission(talk) ?? AboutOtherMissions(talk) ?? OnceAllowed(talk);
    }

    /// <summary>Returns the talk, or what is said instead while something that the talk requires is missing.</summary>
    Conversation OnceAllowed(Conversation talk)
    {
        bool mustWait = LacksEarlierTalk || LacksItem && alternateConversation is not null;
        return mustWait ? Fallback ?? talk : talk;
    }

    Conversation? AboutOwnMission(Conversation offer)
    {
        MissionData? record = Player.GetMissionData(offer.missionUID);
        bool isCollected = Player.HasMissionCompleted(offer.missionUID);
        if (record is null && !isCollected) return OnceAllowed(offer);
        if (record is { active: true, completed: false }) return activeConversation;
        return isCollected || record is { active: true } ? missionCompleteConversation : offer;
    }

    Conversation? AboutOtherMissions(Conversation talk)
    {
        bool owesThanks = IsSide(talk.completesMissionUID) && AwaitsReward(talk.completesMissionUID);
        if (owesThanks && missionCompleteConversation is not null) return missionCompleteConversation;
        if (IsOutOfDate && alternateConversation is not null) return alternateConversation;
        return preBattleConversations.Where(static one => AwaitsReward(one.missionUID))
            .Select(static one => MissionOf(one.missionUID)?.completionConvo).LastOrDefault(static ending => ending is not null);
    }

    Conversation? AboutAlternateMission(Conversation talk)
    {
        if (alternateConversation is not { missionUID: > 0 and var uid } offer) return null;
        MissionData? record = Player.GetMissionData(uid);
        bool isRunning = record is { completed: false };
        if (isRunning && requiresMissionItem) return LacksItem ? offer : talk;
        if (!IsSide(uid)) return null;
        if (isRunning) return activeConversation;
        if (Player.HasMissionCompleted(uid)) return missionCompleteConversation;
        return record is null ? offer : null;
    }

    static Mission? MissionOf(int uid) => uid < 0 ? null : GameManager.instance.communicatorDatabase.GetMission(uid);
    static bool IsSide(int uid) => MissionOf(uid) is { type: MissionType.Side };
    static bool AwaitsReward(int uid) => Player.GetMissionData(uid) is { awaitsCollection: true };
}
