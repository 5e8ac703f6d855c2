namespace Figwick.City;

/// <summary>Ways out of a street that content ties to a tap: into another scene, to another street, into a tournament.</summary>
public sealed class InteractiveObject : Component
{
    public string loadSceneName = "";
    /// <summary>Where the hero appears there; empty for where he was last.</summary>
    public string startAtNodeNamed = "";
    public bool startFacingRight;
    public PathNode? moveToNode;
    public TournamentDefinition? tournamentDef;

    public void LoadScene() => EventMessenger.Instance.Raise(new ExitCityEvent(loadSceneName, startAtNodeNamed, startFacingRight));

    public void MoveToPathNode()
    {
        if (moveToNode && CityController.instance is { } city)
            city.StartRoutine(city.TeleportSequence(moveToNode, stopMovement: true, isClimb: true));
    }

    /// <summary>Lets the player in even without a party of six.</summary>
    public void LoadTournament()
    {
        if (tournamentDef is not null) CityController.instance?.LeaveForTournament(tournamentDef);
    }
}
