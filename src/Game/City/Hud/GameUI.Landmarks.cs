namespace Figwick.City;

// The landmarks' icons, by the group.
public sealed partial class GameUI
{
    static IEnumerable<LandmarkIcon> Icons => CityController.instance?.landmarkIcons.Where(icon => icon && icon.landmark) ?? [];

    /// <summary>But for a waypoint that the player hasn't set.</summary>
    public void ShowAllLandmarks()
    {
        foreach (LandmarkIcon icon in Icons)
            if (!icon.IsManualWayPoint || icon.isSelectedLandmarkWayPoint) icon.holder.SetActive(true);
    }

    /// <param name="objectToIgnore">None hides them all.</param>
    public void HideAllLandmarksBut(SceneObject? objectToIgnore)
    {
        foreach (LandmarkIcon icon in Icons) icon.holder.SetActive(icon.landmark == objectToIgnore);
    }

    public void HideAllLandmarksButShops()
    {
        foreach (LandmarkIcon icon in Icons)
            if (!icon.landmark!.GetComponentBelow<CityShop>()) icon.holder.SetActive(false);
    }

    public void EnableAllLandmarksTunnels()
    {
        foreach (LandmarkIcon icon in Icons)
            if (icon.landmark!.GetComponent<Tunnel>()) icon.holder.SetActive(true);
    }

    /// <summary>They stay in sight, but take no taps.</summary>
    public void DisableAllLandmarks() => DisableAllLandmarkCollidersExcept(null);

    public void DisableAllLandmarkCollidersExcept(LandmarkIcon? objectToIgnore)
    {
        foreach (LandmarkIcon icon in Icons) icon.takesTaps = icon == objectToIgnore;
    }

    public void EnableAllLandmarkColliders()
    {
        foreach (LandmarkIcon icon in Icons) icon.takesTaps = true;
    }
}
