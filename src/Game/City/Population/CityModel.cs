namespace Figwick.City;

/// <summary>The buildings of a city's scene.</summary>
public sealed class CityModel : Component
{
    static readonly Living<CityModel> _instance = new();

    public static CityModel? instance => _instance.Value;

    protected override void OnCreated() => _instance.Value = this;
}
