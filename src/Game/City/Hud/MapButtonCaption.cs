namespace Figwick.City;

/// <summary>One button opens the map and closes it. Its word tells which it will do.</summary>
public sealed class MapButtonCaption : Component
{
    public Label caption;

    protected override void OnStart()
    {
        CameraPinchZoomer camera = CityController.instance!.pinchZoomer;
        camera.ZoomedOut += () => caption.Key = "BACK";
        camera.ZoomedIn += () => caption.Key = "MAP";
    }
}
