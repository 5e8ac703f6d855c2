namespace Figwick.City;

// The landmarks' icons, by the group.
public sealed partial class GameUI
{
    static IEnumerable<LandmarkIcon> Icons => CityController.instance?.landmarkIcons.Where(icon => icon && icon.landmark) ?? [];

    /// <summary>Whose icons may be in sight. It holds for those who move in later, too: films and lessons last.</summary>
    Predicate<SceneObject> _showsLandmark = static _ => true;

    public void ShowAllLandmarks() => ShowLandmarks(static _ => true);

    /// <param name="objectToIgnore">None hides them all.</param>
    public void HideAllLandmarksBut(SceneObject? objectToIgnore) => ShowLandmarks(landmark => landmark == objectToIgnore);

    /// <summary>Those of shops stay as they are.</summary>
    public void HideAllLandmarksButShops()
    {
        Predicate<SceneObject> showedBefore = _showsLandmark;
        ShowLandmarks(landmark => showedBefore(landmark) && landmark.GetComponentBelow<CityShop>());
    }

    public void EnableAllLandmarksTunnels()
    {
        Predicate<SceneObject> showedBefore = _showsLandmark;
        ShowLandmarks(landmark => showedBefore(landmark) || landmark.GetComponent<Tunnel>());
    }

    /// <summary>For an icon that comes, or comes back, while others may be cleared away.</summary>
    public void PutAmongLandmarks(LandmarkIcon icon) => icon.holder.SetActive(_showsLandmark(icon.landmark!));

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

    void ShowLandmarks(Predicate<SceneObject> which)
    {
        _showsLandmark = which;
        foreach (LandmarkIcon icon in Icons) PutAmongLandmarks(icon);
    }
}
