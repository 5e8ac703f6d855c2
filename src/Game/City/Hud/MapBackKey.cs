namespace Figwick.City;

/// <summary>Whoever could open the map, by its button or by the wheel, can close it by the back key, which pauses otherwise.</summary>
public sealed class MapBackKey : Component
{
    public BackKeyListener pauseKey;
    public InterfaceItem mapButton;

    protected override void OnLateStep()
    {
        CameraPinchZoomer camera = CityController.instance!.pinchZoomer;
        bool closesMap = camera.isZoomedOut && (camera.MayPinch || mapButton.IsInReach);
        if (closesMap && BackKeyListener.isFree) camera.ZoomIn();
        pauseKey.Enabled = !closesMap;
    }
}
