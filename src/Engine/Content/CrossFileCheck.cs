namespace Figwick.Engine;

/// <summary>
/// What must hold between the files of the content. The <see cref="ContentCheck"/> finds every such class of the game, and asks
/// it when all has been loaded.
/// </summary>
public abstract class CrossFileCheck
{
    public abstract void Check(CheckedContent content);
}

/// <summary>All of the content at once, and where each piece of it was written.</summary>
/// <param name="textsOfCode">All texts that are written out in the game's code.</param>
public sealed class CheckedContent(IEnumerable<string> textsOfCode)
{
    readonly Dictionary<object, ContentPlace> _places = new(ReferenceEqualityComparer.Instance);
    readonly HashSet<object> _known = new(ReferenceEqualityComparer.Instance);
    readonly List<object> _written = [];
    /// <summary>
    /// For each copied piece of a prefab: the place where a file uses that prefab, and whether the whole file is only a variant of it.
    /// </summary>
    readonly Dictionary<object, (ContentPlace Place, bool IsVariant)> _uses = new(ReferenceEqualityComparer.Instance);
    readonly HashSet<object> _copied = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<string, IReadOnlyList<SceneObject>> _scenes = [];
    readonly HashSet<Resource> _named = [];

    readonly string[] _textsOfCode = [.. textsOfCode];

    /// <summary>The root objects of each scene by its name: complete, with the prefabs that it uses, but asleep.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<SceneObject>> Scenes => _scenes;

    /// <summary>Each record or component of which a file has written a field. A prefab's counts once, however often it is used.</summary>
    public IEnumerable<T> All<T>() => _written.OfType<T>();

    /// <summary>
    /// The place where something was written. If a file has changed a copy of it, the copy's place is in that file. None for what nobody
    /// wrote.
    /// </summary>
    public ContentPlace? PlaceOf(object written) => _places.TryGetValue(written, out ContentPlace place) ? place : null;

    /// <summary>Whether any file of the engine's kinds, or the code, names that resource.</summary>
    public bool IsNamed(Resource resource) => _named.Contains(resource)
        || Array.Exists(_textsOfCode, text => text.EndsWith(resource.Name, StringComparison.Ordinal));

    /// <summary>
    /// Paths in the game's code that lead nowhere. Paths of tables are left out: a missing table is noticed as soon as the game reads it.
    /// The code may also write only the beginning of a path, and add the rest when it runs.
    /// </summary>
    public IEnumerable<string> FindLostPathsOfCode()
    {
        ResourceStore store = World.Current.Resources;
        string[] known =
        [
            .. store.Sounds.ReadAll().Select(static sound => sound.Path),
            .. ((string[])[".xml", ".svg", ".html"]).SelectMany(ending => store.Files("", ending)),
        ];
        return _textsOfCode.Where(text => store.LooksLikePath(text) && !text.StartsWith("Data/", StringComparison.Ordinal)
            && !Array.Exists(known, path => path.StartsWith(text.TrimEnd('-'), StringComparison.Ordinal)) && !store.HasAnything(text));
    }

    public void Report(object written, string mistake) => (PlaceOf(written) ?? new(written.GetType().Name, 1)).Report(mistake);

    /// <summary>Takes in what a <see cref="ContentSource"/> has made.</summary>
    public void Add(object written, ContentPlace place)
    {
        if (_known.Add(written)) _written.Add(written);
        if (PlaceOf(written)?.File != place.File) _places[written] = place;
    }

    /// <summary>
    /// Hides something from the checks between files: it is incomplete because of a mistake that has been reported already.
    /// </summary>
    internal void LeaveOut(object written) => _written.Remove(written);

    /// <summary>
    /// Each record and component as the game gets it. Of a prefab that other files use, these are their copies, since they may fill in
    /// what the prefab leaves open.
    /// </summary>
    internal IEnumerable<object> Finished => _places.Keys.Where(written => !_copied.Contains(written));

    /// <summary>Where a file uses the prefab that this is a piece of. None for anything else.</summary>
    internal ContentPlace? UseOf(object copy) => _uses.TryGetValue(copy, out var use) ? use.Place : null;

    internal void AddCopy(object original, object copy, ContentPlace use, bool isVariant)
    {
        if (PlaceOf(original) is not { } place) return;
        _places[copy] = place;
        // Notes which file must fill in what a prefab leaves open: the one that uses the prefab. A district must, and not the city that
        // uses the district. But a file that is only a variant of the prefab may leave it open too, for the files that use the variant.
        _uses[copy] = _uses.TryGetValue(original, out var first) && !first.IsVariant ? first : (use, isVariant);
        _copied.Add(original);
    }

    internal void AddNamed(object value) => _named.UnionWith(value as IEnumerable<Resource> ?? (value is Resource one ? [one] : []));

    internal void AddScene(string name, IReadOnlyList<SceneObject> roots) => _scenes[name] = roots;
}
