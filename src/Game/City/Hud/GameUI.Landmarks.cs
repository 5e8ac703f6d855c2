namespace Figwick.City;

// Shows, hides and locks the landmarks' icons, many at a time.
public sealed partial class GameUI
{
    static IEnumerable<LandmarkIcon> Icons => CityController.instance?.landmarkIcons.Where(icon => icon && icon.landmark) ?? [];

    /// <summary>Tells whose icons may be in sight. It is kept for landmarks that appear during a film or a lesson.</summary>
    Predicate<SceneObject> _showsLandmark = static _ => true;

    public void ShowAllLandmarks() => ShowLandmarks(static _ => true);

    /// <param name="objectToIgnore">The one landmark whose icon stays. Without one, all icons are hidden.</param>
    public void HideAllLandmarksBut(SceneObject? objectToIgnore) => ShowLandmarks(landmark => landmark == objectToIgnore);

    /// <summary>Those of shops stay as they are.</summary>
    public void HideAllLandmarksButShops()
    {
        Predicate<SceneObject> showedBefore = _showsLandmark;
        ShowLandmarks(landmark => showedBefore(landmark) && landmark.GetComponentBelow<CityShop>());
    }

    public void EnableAllLandmarksTunnels() => AlsoShowLandmarks(static landmark => landmark.GetComponent<Tunnel>());
    public void EnableLandmarkOfHero() => AlsoShowLandmarks(static landmark => landmark.GetComponent<CityCharacter>());

    /// <summary>Shows an icon that is new, or back, unless a film or a lesson has hidden those like it.</summary>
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

    void AlsoShowLandmarks(Predicate<SceneObject> which)
    {
        Predicate<SceneObject> showedBefore = _showsLandmark;
        ShowLandmarks(landmark => showedBefore(landmark) || which(landmark));
    }

    void ShowLandmarks(Predicate<SceneObject> which)
    {
        _showsLandmark = which;
        foreach (LandmarkIcon icon in Icons) PutAmongLandmarks(icon);
    }
}
