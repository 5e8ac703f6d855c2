namespace Figwick.City;

/// <summary>
/// One button opens the map and closes it. Its word tells which it will do, and while that is "Back" it takes the back key.
/// </summary>
public sealed class MapButtonCaption : Component
{
    public Label caption;
    public BackKeyListener backKey;

    protected override void OnStart()
    {
        CameraPinchZoomer camera = CityController.instance!.pinchZoomer;
        camera.ZoomedOut += () => Show("BACK", leadsBack: true);
        camera.ZoomedIn += () => Show("MAP", leadsBack: false);
    }

    void Show(string key, bool leadsBack)
    {
        caption.Key = key;
        backKey.Enabled = leadsBack;
    }
}
