namespace Figwick.City;

/// <summary>Where the masked villain meets the hero after a tournament. A city has only the places that lie in it.</summary>
public sealed class GrevaneEncounters : Component
{
    static readonly Vector3 _besideHero = new(-0.2f, 0.088f, -0.3f);

    public EncounterGroup? petshopTournament, shadyTournament, beachTournament, uptownTournament, jailTournament, finalTournament;

    public Vector3 GetVeskPositionForName(string convoName) => CityController.instance!.cityCharacter.Object.Position + _besideHero;
}
