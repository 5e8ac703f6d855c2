/*
 * Finds the scenes that hold a CityController and gathers their components, inactive ones
 * included, so that a check can ask a city for its components of one type.
 */
namespace Figwick.Story;

/// <summary>A scene of the game in which the player walks a city.</summary>
sealed class CheckedCity(CityName name, List<Component> components)
{
    public CityName name { get; } = name;

    public IEnumerable<T> All<T>() => components.OfType<T>();

    /// <summary>
    /// The scenes are walked only while the result is enumerated, and afresh each time.
    /// </summary>
    public static IEnumerable<CheckedCity> In(CheckedContent content)
    {
        foreach ((string scene, IReadOnlyList<SceneObject> roots) in content.Scenes)
        {
            if (scene.StartsWith("Test/", StringComparison.Ordinal)) continue;
            List<Component> components = [.. roots.SelectMany(root => root.GetComponentsBelow<Component>(inactiveToo: true))];
            if (components.OfType<CityController>().FirstOrDefault() is { } controller) yield return new(controller.cityName, components);
        }
    }
}
