namespace Figwick.City;

/// <summary>Where the masked villain meets the hero.</summary>
public sealed class GrevaneEncounters : Component
{
    static readonly Vector3 _besideHero = new(-0.2f, 0.088f, -0.3f);

    public Vector3 GetVeskPositionForName(string convoName) => CityController.instance!.cityCharacter.Object.Position + _besideHero;
}
