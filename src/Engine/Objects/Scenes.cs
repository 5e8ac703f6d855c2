namespace Figwick.Engine;

/// <summary>A loaded scene: its name and the objects without a parent.</summary>
sealed class Scene(string name)
{
    readonly List<SceneObject> _roots = [];

    internal string Name { get; } = name;
    internal IReadOnlyList<SceneObject> Roots => _roots;

    internal void AddIfRoot(SceneObject o)
    {
        if (o.Parent is null && !_roots.Contains(o)) _roots.Add(o);
    }

    internal void Remove(SceneObject o) => _roots.Remove(o);
}

/// <summary>A scene change under way. It can be waited for.</summary>
public sealed class SceneLoad
{
    internal SceneLoad(string name) => Name = name;

    internal string Name { get; }
    internal bool IsDone { get => Instead?.IsDone ?? field; set; }

    /// <summary>A later load, which has taken the place of this one. Whoever waits for this one then waits for that.</summary>
    internal SceneLoad? Instead { get; set; }

    public static implicit operator Wait(SceneLoad load) => Wait.Until(() => load.IsDone);
}

/// <summary>Loads scenes by name. The old one is destroyed at the end of the frame, then the new one is made.</summary>
sealed class SceneSet
{
    readonly World _world;
    SceneLoad? _next;
    int _askedIn;

    internal SceneSet(World world)
    {
        _world = world;
        Active = new Scene("");
    }

    internal Scene Active { get; private set; }
    /// <summary>What lives on across scene changes.</summary>
    internal Scene Kept { get; } = new("Kept");

    internal IEnumerable<SceneObject> AllRoots() => [.. Active.Roots, .. Kept.Roots];

    internal SceneLoad Load(string name, bool inBackground)
    {
        var load = new SceneLoad(name);
        if (_next is not null) _next.Instead = load;
        _next = load;
        // A background load takes at least a frame, so that a loading screen sees it running.
        _askedIn = inBackground ? _world.Clock.Frame : -1;
        return load;
    }

    internal void ChangeIfDue()
    {
        if (_next is not { } load || _askedIn == _world.Clock.Frame) return;
        _next = null;
        IReadOnlyList<SceneObject>? roots = _world.Resources.BuildScene(load.Name, withScenery: _world.Draw is not null);
        if (roots is null)
        {
            Log.Error($"There is no scene \"{load.Name}\"");
            load.IsDone = true;
            return;
        }
        End(Active);
        _world.DropGone();
        _world.Clock.Free();
        Active = new Scene(load.Name);
        foreach (SceneObject root in roots) root.Enter(Active);
        Lifecycle.Activate(roots);
        load.IsDone = true;
    }

    internal void EndAll()
    {
        End(Active);
        End(Kept);
    }

    // Objects that OnDisabled and OnDestroyed make end as well.
    static void End(Scene scene)
    {
        while (scene.Roots.Count > 0) Lifecycle.End(scene.Roots[0]);
    }
}

/// <summary>The running world's scenes.</summary>
public static class Scenes
{
    public static string ActiveName => World.Current.Scenes.Active.Name;

    public static bool Exists(string name) => World.Current.Resources.HasScene(name);

    /// <summary>Takes effect at the end of this frame.</summary>
    public static void Load(string name) => World.Current.Scenes.Load(name, inBackground: false);

    /// <summary>Takes effect in the next frame at the earliest.</summary>
    public static SceneLoad LoadInBackground(string name) => World.Current.Scenes.Load(name, inBackground: true);
}
