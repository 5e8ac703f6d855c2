using System.Reflection;
using System.Runtime.CompilerServices;
using System.Xml;
using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>Loads content, once for each path.</summary>
sealed class ResourceStore(World world)
{
    readonly Dictionary<(Type? Kind, string Path), object> _loaded = [];
    readonly HashSet<string> _opening = [];
    ClassNames? _classes;

    internal ClassNames Classes => _classes ??= new(world.Settings.Game);

    internal ContentSource[] Sources => field ??=
    [
        .. world.Settings.Game.Distinct().SelectMany(static game => game.GetCustomAttributes<ContentSourceAttribute>())
            .Select(static named => (ContentSource)Activator.CreateInstance(named.Source)!),
    ];

    internal SceneReferences SceneReferences => field ??= new(this);
    internal SoundShelf Sounds { get; } = new(world);
    internal bool ReleaseIsDue { get; set; }

    /// <summary>Told of each value that content sets, for the <see cref="ContentCheck"/>.</summary>
    internal Action<string, XObject, object, Member, object?>? Filled { get; set; }
    /// <summary>Told of each record and component that a file makes.</summary>
    internal Action<object, ContentPlace>? Made { get; set; }
    /// <summary>Told of each record of a kind that nobody reads. That mistake itself has been reported.</summary>
    internal Action<object>? Unread { get; set; }
    /// <summary>
    /// Told of each piece of a prefab and its copy, of the place where a file uses that prefab, and whether the whole file is that use.
    /// </summary>
    internal Action<object, object, ContentPlace, bool>? Copied { get; set; }

    internal T? Load<T>(string path) where T : class
    {
        object? found = Find(typeof(T), path);
        if (found is not null) return (T)found;
        if (WrongKind(typeof(T), path) is { } problem) Log.Error(problem);
        else Log.Info($"There is no {typeof(T).Name} \"{path}\"");
        return null;
    }

    /// <summary>None when there is nothing, or something of another kind.</summary>
    internal object? Find(Type wanted, string path)
    {
        ResourceKind? kind = ResourceKind.Of(wanted);
        if (!_loaded.TryGetValue((kind?.Type, path), out object? found))
            found = kind is null ? Open(path) ?? FromSource(path) : Make(kind, path);
        if (found is null || wanted.IsInstanceOfType(found)) return found;
        return (found as SceneObject)?.GetComponent(wanted);
    }

    /// <summary>Says what else is at a path where nothing fitting was found; none when nothing is there at all.</summary>
    internal string? WrongKind(Type wanted, string path) => _loaded.GetValueOrDefault((ResourceKind.Of(wanted)?.Type, path)) switch
    {
        null => null,
        SceneObject => $"\"{path}\" is a prefab without a {wanted.Name}",
        object other => $"\"{path}\" is a {other.GetType().Name} and no {wanted.Name}",
    };

    /// <summary>Whether a prefab is still being made. It can't be part of itself.</summary>
    internal bool IsBeingMade(string path) => _opening.Contains(path);

    internal bool HasScene(string name) => IsInside(name) && File.Exists(FileOf(ScenePath(name)));

    /// <summary>For tests: by the name of a scene, the name of another one whose content is loaded in its place.</summary>
    internal Dictionary<string, string> SceneStandIns { get; } = [];

    string ScenePath(string name) => $"Scenes/{SceneStandIns.GetValueOrDefault(name, name)}";

    /// <summary>The scene's root objects, complete but asleep and in no scene; null when there is none of that name.</summary>
    internal IReadOnlyList<SceneObject>? BuildScene(string name, bool withScenery)
    {
        string path = ScenePath(name);
        if (Read(path) is not { } root) return null;
        Painter.Running?.ForgetUnseenSheets();
        foreach (SpriteCollection sheet in _loaded.Values.OfType<SpriteCollection>()) sheet.PrepareFor(name);
        var binder = new Binder(this, path);
        if (root.Name.LocalName != "Scene") binder.Report(root, "a scene's outermost element is <Scene>");
        foreach (XElement element in root.Elements())
            if (binder.MakeObject(element) is { } made) PrepareSheets([made]);
        binder.Fill();
        List<Component> written = [.. binder.Roots.SelectMany(static o => o.GetComponentsBelow<Component>(inactiveToo: true))];
        foreach (Component component in written)
            if (component is ISceneBuilder)
                Lifecycle.Guard(component, builder => ((ISceneBuilder)builder).Build(binder.Roots, withScenery));
        SceneReferences.Resolve(written, binder.Roots);
        PrepareSheets(binder.Roots);
        // The pictures of pages that open later follow by and by, or those pages would have to wait for them.
        foreach (SpriteRenderer hidden in written.OfType<SpriteRenderer>())
            if (hidden.Collection is { } sheet) Painter.Running?.PrepareLater(sheet);
        return binder.Roots;
    }

    /// <summary>Begins to draw what the scene's first picture will show, while the rest of the scene loads.</summary>
    static void PrepareSheets(IReadOnlyList<SceneObject> roots)
    {
        if (Painter.Running is null) return;
        foreach (SceneObject root in roots)
            foreach (SpriteRenderer shown in root.GetComponentsBelow<SpriteRenderer>()) shown.Collection?.Prepare();
    }

    /// <summary>
    /// Only the garbage collector knows what is still in use: everything is let go, and what survives is taken back.
    /// </summary>
    internal void ReleaseIfDue()
    {
        if (!ReleaseIsDue || world.Settings.KeepsWhatWasLoaded) return;
        ReleaseIsDue = false;
        var held = LetGo();
        MeshShelf.ReleaseIdle();
        GC.Collect();
        foreach ((var key, WeakReference one) in held)
        {
            if (one.Target is not { } alive) continue;
            _loaded[key] = alive;
            (alive as SpriteCollection)?.ReleaseIfIdle();
        }
        if (Painter.Running is null) return;
        // Pictures are freed by their finalizers.
        GC.WaitForPendingFinalizers();
        Gpu.DropUnused();
        NativeHeap.Trim();
    }

    // A method of its own, so that no local variable of the caller keeps what is let go.
    [MethodImpl(MethodImplOptions.NoInlining)]
    List<((Type?, string), WeakReference)> LetGo()
    {
        var held = _loaded.Select(static one => (one.Key, new WeakReference(one.Value))).ToList();
        _loaded.Clear();
        return held;
    }

    /// <param name="line">The parser gives 0 for an empty file, which is reported as line 1.</param>
    internal void Report(string file, int line, string mistake) => new ContentPlace(file, Math.Max(1, line)).Report(mistake);

    internal void Report(string path, XObject at, string mistake) => PlaceOf(path, at).Report(mistake);

    internal static ContentPlace PlaceOf(string path, XObject at) => new(path + ".xml", ((IXmlLineInfo)at).LineNumber);

    /// <summary>Paths of all files below a folder, in a fixed order.</summary>
    internal IEnumerable<string> Files(string folder, string ending)
    {
        string content = world.Settings.ContentFolder, full = Path.Combine(content, folder);
        if (!Directory.Exists(full)) return [];
        return Directory.GetFiles(full, "*" + ending, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(content, file)[..^ending.Length].Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    /// <summary>A file, a folder, a sound or a picture of that path.</summary>
    internal bool HasAnything(string path)
    {
        string full = FileOf(path, "");
        return File.Exists(full) || File.Exists(full + ".xml") || Directory.Exists(full) || FromSource(path) is not null
            || Find(typeof(AudioClip), path) is not null || Find(typeof(Texture), path) is not null;
    }

    /// <summary>
    /// Whether a text in code is a whole path. One that ends with a folder's slash, or has a place for a number, is completed by code.
    /// </summary>
    internal bool LooksLikePath(string text) =>
        text.IndexOf('/') is > 0 and var slash && slash < text.Length - 1 && !text.Contains('{') && !text.Contains(' ')
        && Directory.Exists(FileOf(text[..slash], ""));

    /// <summary>What a path that leads nowhere may have meant.</summary>
    internal string PathHint(string path)
    {
        if (!IsInside(path)) return "";
        string folder = Path.GetDirectoryName(FileOf(path))!;
        if (!Directory.Exists(folder)) return "";
        return Nearest.Hint(NameOf(path), Directory.EnumerateFiles(folder).Select(static file => Path.GetFileNameWithoutExtension(file)));
    }

    Resource? FromSource(string path)
    {
        foreach (ContentSource source in Sources)
            if (source.Find(path) is { } found) return found;
        return null;
    }

    object? Make(ResourceKind kind, string path)
    {
        if (!IsInside(path)) return null;
        try
        {
            if (kind.Load(this, path) is not { } made) return null;
            made.Name = NameOf(path);
            _loaded[(kind.Type, path)] = made;
            return made;
        }
        catch (Exception error) when (error is XmlException or FormatException)
        {
            Report(path + ".svg", (error as XmlException)?.LineNumber ?? 1, error.Message);
            return null;
        }
    }

    object? Open(string path)
    {
        _opening.Add(path);
        try
        {
            return Read(path) is { } root ? Build(path, root) : null;
        }
        finally
        {
            _opening.Remove(path);
        }
    }

    object? Build(string path, XElement root)
    {
        var binder = new Binder(this, path);
        object? made;
        if (root.Name.LocalName is "Object" or "Use")
        {
            made = binder.MakeObject(root, begun: prefab =>
            {
                // Pooled objects are found by the names of their prefabs.
                if (root.Attribute("name") is { } name && name.Value != NameOf(path)) Report(path, name, "a prefab is named like its file");
                prefab.Name = NameOf(path);
                _loaded[(null, path)] = prefab;
            });
        }
        else
        {
            made = binder.MakeRecord(root, typeof(Resource));
            if (made is not Resource record) return null;
            record.Name = NameOf(path);
            _loaded[(null, path)] = record;
        }
        binder.Fill();
        return made;
    }

    /// <summary>A file's outermost element; none when there is no such file or it can't be read.</summary>
    internal XElement? Read(string path)
    {
        if (!IsInside(path) || !File.Exists(FileOf(path))) return null;
        try
        {
            using FileStream file = File.OpenRead(FileOf(path));
            return XDocument.Load(file, LoadOptions.SetLineInfo).Root;
        }
        catch (XmlException error)
        {
            Report(path + ".xml", error.LineNumber, error.Message);
            return null;
        }
    }

    internal static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];
    internal static string FolderOf(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];

    internal string FileOf(string path, string ending = ".xml") => Path.Combine(world.Settings.ContentFolder, path + ending);

    // Paths come out of saves too, and from other players, and must not lead out of the content folder.
    static bool IsInside(string path) => !path.Contains("..") && !Path.IsPathRooted(path);
}
