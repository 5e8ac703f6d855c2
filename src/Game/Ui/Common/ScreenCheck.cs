namespace Figwick.Ui;

/// <summary>
/// Checks that each screen that can lie over a street is marked as such. It recognises a screen by a collider larger than any window, which
/// keeps all clicks from the street.
/// </summary>
public sealed class ScreenCheck : CrossFileCheck
{
    /// <summary>From the collider's middle, in units of the interface, which is 320 wide.</summary>
    static readonly Vector2 _reach = new(200, 500);

    public override void Check(CheckedContent content)
    {
        foreach (FlatCollider cover in InCities(content).Concat(OpenedByCode(content)).SelectMany(AllOf<FlatCollider>))
            if (IsLargerThanWindow(cover) && !IsBelow<CoversStreet>(cover) && !IsBelow<AwaitsAnswer>(cover))
                content.Report(cover, $"\"{cover.Object.Path}\" keeps all clicks from the street: it, or an object above it, needs "
                    + $"<{nameof(AwaitsAnswer)} /> if the player must click to go on, else <{nameof(CoversStreet)} />");
    }

    static bool IsLargerThanWindow(FlatCollider cover)
    {
        var middle = new Vector2(cover.Object.Position.X, cover.Object.Position.Y);
        return cover.Covers(middle + _reach) && cover.Covers(middle - _reach);
    }

    static IEnumerable<SceneObject> InCities(CheckedContent content) =>
        content.Scenes.Values.Where(static scene => scene.SelectMany(AllOf<CityController>).Any()).SelectMany(static scene => scene);

    /// <summary>
    /// Objects that are in no scene: code may open them wherever the player is. Loading covers are left out, as there is nothing to click
    /// on them.
    /// </summary>
    static IEnumerable<SceneObject> OpenedByCode(CheckedContent content)
    {
        HashSet<string?> filesOfScenes =
            [.. content.Scenes.Values.SelectMany(static scene => scene).SelectMany(AllOf<Component>).Select(FileOf)];
        return content.All<Component>().Select(RootOf).Distinct()
            .Where(root => AllOf<InterfaceItem>(root).Count > 0)
            .Where(root => AllOf<Component>(root).Exists(part => !filesOfScenes.Contains(FileOf(part))));

        string? FileOf(Component part) => content.PlaceOf(part)?.File;
    }

    static SceneObject RootOf(Component part)
    {
        SceneObject root = part.Object;
        while (root.Parent is { } parent) root = parent;
        return root;
    }

    static bool IsBelow<T>(Component part) where T : Component => part.Object.GetComponentAbove<T>();
    static List<T> AllOf<T>(SceneObject root) where T : Component => root.GetComponentsBelow<T>(inactiveToo: true);
}
