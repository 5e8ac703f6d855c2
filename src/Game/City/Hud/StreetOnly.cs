namespace Figwick.City;

/// <summary>Puts a button away while the map is open, where nobody would see what it does.</summary>
public sealed class StreetOnly : Component
{
    protected override void OnStart()
    {
        CameraPinchZoomer camera = CityController.instance!.pinchZoomer;
        camera.ZoomedOut += () => Object.SetActive(false);
        camera.ZoomedIn += () => Object.SetActive(true);
    }
}
