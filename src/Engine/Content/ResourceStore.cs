using System.Xml;
using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>Loads content, once for each path.</summary>
sealed class ResourceStore(World world) : IDisposable
{
    readonly Dictionary<(ResourceKind? Kind, string Path), object> _loaded = [];
    readonly HashSet<string> _opening = [];
    ClassNames? _classes;

    internal ClassNames Classes => _classes ??= new(world.Settings.Game);

    /// <summary>Told of each mistake, after it has been logged.</summary>
    internal event Action<ContentProblem>? ProblemFound;

    internal T? Load<T>(string path) where T : class
    {
        object? found = Find(typeof(T), path);
        if (found is null) Log.Info($"There is no {typeof(T).Name} \"{path}\"");
        return found as T;
    }

    /// <summary>None when nothing is there, or something of another kind, which is an error.</summary>
    internal object? Find(Type wanted, string path)
    {
        ResourceKind? kind = ResourceKind.Of(wanted);
        if (!_loaded.TryGetValue((kind, path), out object? found)) found = kind is null ? Open(path) : Make(kind, path);
        if (found is null || wanted.IsInstanceOfType(found)) return found;
        if (found is SceneObject prefab && !typeof(Resource).IsAssignableFrom(wanted) && prefab.GetComponent(wanted) is { } part) return part;
        Log.Error($"\"{path}\" is a {(found is SceneObject ? "prefab" : found.GetType().Name)} and no {wanted.Name}");
        return null;
    }

    internal bool HasScene(string name) => IsInside(name) && File.Exists(FileOf($"Scenes/{name}"));

    /// <summary>The scene's root objects, complete but asleep and in no scene; null when there is none of that name.</summary>
    internal IReadOnlyList<SceneObject>? BuildScene(string name)
    {
        string path = $"Scenes/{name}";
        if (!HasScene(name) || Read(path) is not { } root) return null;
        var binder = new Binder(this, path + ".xml");
        if (root.Name.LocalName != "Scene") binder.Report(root, "a scene's outermost element is <Scene>");
        foreach (XElement element in root.Elements()) binder.MakeObject(element);
        binder.Fill();
        return binder.Roots;
    }

    internal void Report(ContentProblem problem)
    {
        Log.Error(problem.ToString());
        ProblemFound?.Invoke(problem);
    }

    /// <summary>What a path that leads nowhere may have meant.</summary>
    internal string PathHint(string path)
    {
        string folder = Path.GetDirectoryName(FileOf(path))!;
        if (!IsInside(path) || !Directory.Exists(folder)) return "";
        return Nearest.Hint(Path.GetFileName(path), Directory.EnumerateFiles(folder).Select(static file => Path.GetFileNameWithoutExtension(file)));
    }

    public void Dispose() { }

    object? Make(ResourceKind kind, string path)
    {
        if (!IsInside(path) || kind.Load(path) is not { } made) return null;
        made.Name = Path.GetFileName(path);
        _loaded[(kind, path)] = made;
        return made;
    }

    object? Open(string path)
    {
        if (!IsInside(path) || !File.Exists(FileOf(path))) return null;
        if (!_opening.Add(path))
        {
            Report(new(path + ".xml", 1, "it is made of itself, in a circle"));
            return null;
        }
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
        var binder = new Binder(this, path + ".xml");
        object? made;
        if (root.Name.LocalName is "Object" or "Use")
        {
            made = binder.MakeObject(root, begun: prefab =>
            {
                // The pool goes by the names of prefabs.
                if (root.Attribute("name") is null) prefab.Name = Path.GetFileName(path);
                _loaded[(null, path)] = prefab;
            });
        }
        else
        {
            made = binder.MakeRecord(root, typeof(Resource));
            if (made is not Resource record) return null;
            record.Name = Path.GetFileName(path);
            _loaded[(null, path)] = record;
        }
        binder.Fill();
        return made;
    }

    XElement? Read(string path)
    {
        try
        {
            return XDocument.Load(FileOf(path), LoadOptions.SetLineInfo).Root;
        }
        catch (XmlException error)
        {
            Report(new(path + ".xml", error.LineNumber, error.Message));
            return null;
        }
    }

    string FileOf(string path) => Path.Combine(world.Settings.ContentFolder, path + ".xml");

    // Names come out of saves too, and from other players.
    static bool IsInside(string path) => !path.Contains("..") && !Path.IsPathRooted(path);
}
