namespace Figwick.City;

public sealed class CityController : Component
{
    static readonly WorldValue<CityController?> _instance = new();
    static readonly WorldValue<string?> _previousCityScene = new();

    /// <summary>None outside the cities' scenes.</summary>
    public static CityController? instance => _instance.Value;
    public static string? previousCityScene { get => _previousCityScene.Value; set => _previousCityScene.Value = value; }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnDestroyed()
    {
        if (instance == this) _instance.Value = null;
    }
}
