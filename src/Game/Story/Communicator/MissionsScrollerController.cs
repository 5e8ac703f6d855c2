namespace Figwick.Story;

/// <summary>The button with a city's emblem in the list of missions: a tap goes on to the side missions of the next city.</summary>
public sealed class MissionsScrollerController : Component
{
    public SpriteRenderer buttonMaravel;

    public CityName currentCityName { get; private set; }

    static CityName CityOfScene => CityController.instance?.cityName ?? CityName.Maravel;

    public static string EmblemOf(CityName city) => $"gui_communicator_missions_tab_logo_{city.ToString().ToLowerInvariant()}";

    /// <summary>Any leaves the emblem as it is.</summary>
    public void UpdateCityButton(CityName cityName)
    {
        currentCityName = cityName == CityName.Any ? CityOfScene : cityName;
        if (cityName != CityName.Any) buttonMaravel.SpriteName = EmblemOf(cityName);
    }

    public void HandleCityButtonPressed() => FilterMissions(currentCityName switch
    {
        CityName.Maravel => CityName.Duskeron,
        CityName.Duskeron => CityName.Solandria,
        _ => CityName.Maravel,
    });

    public void FilterMissions(CityName cityName) => Communicator.instance?.UpdateMissions(cityName);
}
