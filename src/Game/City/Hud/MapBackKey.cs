namespace Figwick.City;

/// <summary>While the map is open, its button takes the back key.</summary>
public sealed class MapBackKey : Component
{
    protected override void OnStart()
    {
        BackKeyListener key = GetComponent<BackKeyListener>()!;
        CameraPinchZoomer camera = CityController.instance!.pinchZoomer;
        camera.ZoomedOut += () => key.Enabled = true;
        camera.ZoomedIn += () => key.Enabled = false;
    }
}
