namespace Figwick.City;

/// <summary>
/// Makes the building of a <see cref="CityEvent"/> look unfinished until one of its roles opens: the league's house, or any hall.
/// </summary>
public sealed class KVTBuilding : Component
{
    CityEvent _cityEvent;

    /// <summary>The same sign as the event's.</summary>
    public CityShopSign shopSign;
    public Animator? lightsAnimator;
    /// <summary>Shown only while one of its roles is open, such as its icon on the map.</summary>
    public List<SceneObject> disabledObjects = [];

    protected override void OnCreated()
    {
        _cityEvent = GetComponent<CityEvent>()!;
        _cityEvent.EventEnabled += HandleCityEventEnabled;
    }

    void HandleCityEventEnabled(bool isEnabled, CityEventData? cityEventData)
    {
        if (!isEnabled) shopSign.SetState(CityShopSign.State.ComingSoon);
        CityBuilding.PlayLoop(lightsAnimator, isEnabled, "KVT_building_loop");
        foreach (SceneObject extra in disabledObjects) extra.SetActive(isEnabled);
        _cityEvent.CheckBuildingPad();
    }
}
