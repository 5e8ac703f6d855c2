namespace Figwick.City;

/// <summary>A building in which a tournament of the story is held.</summary>
public sealed class CityEvent : Component
{
    public TournamentDefinition? tournamentDef;

    protected override void OnStart() => CityController.instance?.tournamentBuildings.Add(Object);
    protected override void OnDestroyed() => CityController.instance?.tournamentBuildings.Remove(Object);
}
