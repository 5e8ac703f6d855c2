namespace Figwick.City;

/// <summary>
/// Reports presses on any of the city's buttons by one pair of events, so that listeners needn't know the buttons themselves.
/// </summary>
public sealed class CityButtonEventHelper : Component
{
    static readonly Living<CityButtonEventHelper> _instance = new();

    public List<InterfaceItem> touchDownEvents = [];

    public event Action<InterfaceItem>? KitUIItemOnDown, KitUIItemOnRelease;

    public static CityButtonEventHelper? instance => _instance.Value;

    public void HandleOnDown(InterfaceItem item) => KitUIItemOnDown?.Invoke(item);
    public void HandleOnRelease(InterfaceItem item) => KitUIItemOnRelease?.Invoke(item);

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnStart()
    {
        foreach (InterfaceItem item in touchDownEvents)
        {
            item.Pressed += HandleOnDown;
            item.Released += HandleOnRelease;
        }
    }

    protected override void OnDestroyed()
    {
        KitUIItemOnDown = null;
        KitUIItemOnRelease = null;
    }
}
