namespace Figwick.City;

/// <summary>Seven further starfish, each shown when its glint is found.</summary>
public sealed class StarFishZulaniPath : Component
{
    public List<SceneObject> starFish = [];
}
