namespace Figwick.City;

/// <summary>One state of an entity, and the conditions for it. All of them must hold; those that aren't written don't count.</summary>
public abstract partial class CityEntityState
{
    /// <summary>Only helps whoever reads the file.</summary>
    public string name { get; init; } = "";
    /// <summary>Switched off, it is never chosen.</summary>
    public bool isActive { get; init; } = true;

    public TimeOfDay timeOfDay { get; init; }
    /// <summary>A trigger that must be set.</summary>
    public string triggerName { get; init; } = "";
    public Condition_TutorialStep[] tutorialStepConditions { get; init; } = [];
    public Condition_Mission[] missionConditions { get; init; } = [];
    public Condition_GUIDCollected[] guidCollectedConditions { get; init; } = [];
    public Condition_Item? itemCondition { get; init; }
    public Condition_Currency? currencyCondition { get; init; }
    /// <summary>The heroes for whom it holds, as "Dovrel, Vessin"; none means all.</summary>
    public CityCharacterType playerCharacterType { get; init; }
    public Condition_NPCDefeated[] npcDefeatedConditions { get; init; } = [];
    public Condition_Figure[] figureConditions { get; init; } = [];
    /// <summary>A talk that must have been played.</summary>
    public Conversation? conversationPlayed { get; init; }
    public Condition_Tournament? tournamentCondition { get; init; }
    public Condition_NewsFlash? newsFlash { get; init; }

    static Player Player => Player.instance;

    public bool Holds(string entityGuid) =>
        (Communicator.instance is not { } clock || timeOfDay.Includes(clock.isDayTime))
        && (triggerName == "" || Player.HasTriggered(triggerName))
        && tutorialStepConditions.All(static condition => condition.Holds())
        && missionConditions.All(static condition => condition.Holds())
        && guidCollectedConditions.All(condition => condition.Holds(entityGuid))
        && itemCondition?.Holds() != false
        && currencyCondition?.Holds() != false
        && (playerCharacterType == 0 || (playerCharacterType & CityCharacter.characterType) != 0)
        && npcDefeatedConditions.All(static condition => condition.Holds())
        && figureConditions.All(static condition => condition.Holds())
        && (conversationPlayed is null || Player.IsConversationPlayed(conversationPlayed))
        && tournamentCondition?.Holds() != false
        && newsFlash?.Holds() != false;
}
