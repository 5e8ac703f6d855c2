namespace Figwick.City;

/// <summary>Saves store the numbers.</summary>
public enum CityName { Maravel, Duskeron, Solandria, Any }

public static class CityNames
{
    /// <summary>In the player's language; empty for any city.</summary>
    public static string Title(this CityName city) => city switch
    {
        CityName.Maravel => Texts.Get("MARAVEL"),
        CityName.Duskeron => Texts.Get("DUSKERONCITY"),
        CityName.Solandria => Texts.Get("SOLANDRIA"),
        _ => "",
    };

    /// <summary>Where the taxi sets the hero down; empty for any city.</summary>
    public static string SceneName(this CityName city) => city == CityName.Any ? "" : CityController.CityScenes[(int)city];

    /// <summary>Only there can a taxi go.</summary>
    public static bool IsVisited(this CityName city) => city == CityName.Maravel || Player.instance.HasTriggered($"visited_{city}");
}
