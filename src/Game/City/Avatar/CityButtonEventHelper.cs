namespace Figwick.City;

/// <summary>Tells whoever cares that one of the city's buttons is pressed, so that they needn't know the buttons.</summary>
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
