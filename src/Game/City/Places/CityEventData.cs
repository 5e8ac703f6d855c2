namespace Figwick.City;

/// <summary>One role of a <see cref="CityEvent"/>, which is open between two missions.</summary>
public sealed class CityEventData
{
    /// <summary>Opens when this mission has been collected; without one, from the start.</summary>
    [NameOf(Named.Mission)] public int activeOnCompletedMissionUID { get; init; } = -1;
    /// <summary>Closes when this mission has been collected; without one, never.</summary>
    [NameOf(Named.Mission)] public int hidesOnCompletedMissionUID { get; init; } = -1;
    /// <summary>Whoever has this mission completes it by coming here, and is paid at once.</summary>
    [NameOf(Named.Mission)] public int completesMissionUID { get; init; } = -1;

    // What else a visit leads to: the first of these that is set. A tournament that is shut at this time of day doesn't count.
    public TournamentDefinition? activatesTournament { get; init; }
    public string activatesScene { get; init; } = "";
    public Conversation? initialConversation { get; init; }

    /// <summary>All that stands below the building goes when a mission closes this role, or is completed here.</summary>
    public bool hidesChildrenWhenInvalid { get; init; }
    /// <summary>Out of sight while this role is played.</summary>
    public SceneObject? disabledSceneObject { get; init; }

    public bool hasEnded => Player.instance.HasMissionCompleted(hidesOnCompletedMissionUID);

    public bool isOpen =>
        !hasEnded && (activeOnCompletedMissionUID < 0 || Player.instance.HasMissionCompleted(activeOnCompletedMissionUID));
}
