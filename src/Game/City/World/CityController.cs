namespace Figwick.City;

public sealed class CityController : Component
{
    static readonly Living<CityController> _instance = new();
    static readonly WorldValue<string> _previousCityScene = new(() => GameManager.instance.gameSettings.citySceneName);

    /// <summary>None outside the cities' scenes.</summary>
    public static CityController? instance => _instance.Value;
    /// <summary>Where the player goes from everywhere else: the city that they were in last.</summary>
    public static string previousCityScene { get => _previousCityScene.Value; set => _previousCityScene.Value = value; }

    protected override void OnCreated()
    {
        _instance.Value = this;
        previousCityScene = Scenes.ActiveName;
        // A battle that is over can't be paused any more, a street can.
        PauseManager.instance?.isEnabled = true;
        PauseManager.instance?.Resume();
    }
}
