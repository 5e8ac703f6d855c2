namespace Figwick.City;

/// <summary>The clouds that lie on the map over a district that is still closed, until the story clears them away.</summary>
public sealed class CloudsHelper : Component
{
    public CityLocation district;
    public SceneObject cloudGroup;
    /// <summary>Its icon appears when the clouds have gone.</summary>
    public SceneObject? tournamentBuilding;
    public SceneObject districtCenter;
    /// <summary>The state in which the clouds' animators clear them away.</summary>
    public string cloudOutroName = "";

    public bool animatingCloudOutro { get; private set; }
    /// <summary>Open already: the map shows it.</summary>
    public bool unlockedDistrict;

    public IEnumerator<Wait> StartCloudAnimationOutro() { yield break; }
}
