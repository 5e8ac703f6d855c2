namespace Figwick.Engine;

/// <summary>
/// Resources that aren't records in XML say here how they are made from their path. Their loader returns none when there
/// is nothing at that path; name and identity are the store's care.
/// </summary>
sealed record ResourceKind(Type Type, Func<ResourceStore, string, Resource?> Load)
{
    static readonly ResourceKind[] _all =
    [
        new(typeof(SpriteCollection), static (store, path) => SpriteCollection.Load(store.FileOf(path, ".svg"))),
        new(typeof(Texture), static (store, path) => PictureFile.Load(store, path)),
        new(typeof(AudioClip), static (store, path) => store.Sounds.Find(path)),
        new(typeof(HtmlFile), static (store, path) => HtmlFile.Load(store.FileOf(path, ".html"))),
    ];

    /// <summary>None for prefabs and records.</summary>
    internal static ResourceKind? Of(Type wanted)
    {
        foreach (ResourceKind kind in _all)
            if (kind.Type == wanted) return kind;
        return null;
    }
}
