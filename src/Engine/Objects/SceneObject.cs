namespace Figwick.Engine;

/// <summary>
/// A node of a scene's tree: a name, a place, children, and the <see cref="Component"/>s that make it do something.
/// Objects that stand in no scene are templates: they never wake up, they are only copied.
/// </summary>
public sealed partial class SceneObject : Destroyable
{
    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];
    bool _isActive = true;

    /// <summary>An active object in the active scene, or below <paramref name="parent"/>.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        if (parent) parent.Adopt(this);
        else Scene = World.Current.Scenes.Active;
        Scene?.AddIfRoot(this);
        ActiveInHierarchy = !IsTemplate && (Parent is null || Parent.ActiveInHierarchy);
    }

    SceneObject(string name, Scene? scene)
    {
        Name = name;
        Scene = scene;
    }

    internal static SceneObject Template(string name) => new(name, scene: null);

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public Layer Layer { get; set; }

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => _children;
    public IReadOnlyList<Component> Components => _components;

    internal Scene? Scene { get; private set; }
    bool IsTemplate => Scene is null;

    /// <summary>Its own switch; it may still be inactive through a parent.</summary>
    public bool IsActive => _isActive;
    public bool ActiveInHierarchy { get; internal set; }

    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    public void SetActive(bool active)
    {
        if (_isActive == active || IsGone) return;
        _isActive = active;
        if (IsTemplate || Parent is { ActiveInHierarchy: false }) return;
        if (active) Lifecycle.Activate(this);
        else Lifecycle.Deactivate(this);
    }

    public void SetLayer(Layer layer, bool withDescendants = false)
    {
        Layer = layer;
        if (!withDescendants) return;
        foreach (SceneObject child in _children) child.SetLayer(layer, withDescendants: true);
    }

    /// <summary>Takes a new parent, or none; the world place is kept, or else the local values.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (IsGone || ReferenceEquals(parent, Parent)) return;
        if (parent && (parent == this || parent.IsBelow(this))) throw new ArgumentException($"{parent.Path} is below {Path}");
        (Vector3 position, Quaternion rotation, Vector3 scale) = (Position, Rotation, Scale);
        bool wasActive = ActiveInHierarchy;
        Scene? scene = parent ? parent.Scene : Scene ?? World.Current.Scenes.Active;
        Detach();
        Lifecycle.SpareWithoutParent(this);
        if (parent) parent.Adopt(this);
        SetScene(scene);
        Scene?.AddIfRoot(this);
        if (keepWorldPlace) SetWorldPlace(position, rotation, scale);
        else MarkMoved();
        bool isActive = _isActive && !IsTemplate && (Parent is null || Parent.ActiveInHierarchy);
        if (isActive && !wasActive) Lifecycle.Activate(this);
        else if (!isActive && wasActive) Lifecycle.Deactivate(this);
    }

    /// <summary>Place among its brothers, 0 first.</summary>
    public int SiblingIndex
    {
        get => Parent is null ? 0 : Parent._children.IndexOf(this);
        set
        {
            if (Parent is null) return;
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
        }
    }

    /// <summary>Lives on when the scene changes, with everything below it.</summary>
    public void KeepAcrossScenes()
    {
        SetParent(null);
        Scene?.Remove(this);
        SetScene(World.Current.Scenes.Kept);
        Scene?.AddIfRoot(this);
    }

    public T AddComponent<T>() where T : Component, new() => AddComponent(new T());

    /// <summary>Adds a new component. Fill its fields before, as it may wake up at once.</summary>
    public T AddComponent<T>(T component) where T : Component
    {
        Attach(component);
        if (ActiveInHierarchy) Lifecycle.Wake(component);
        return component;
    }

    /// <summary>Without waking it: for builders that still fill its fields.</summary>
    internal void Attach(Component component)
    {
        component.Object = this;
        _components.Add(component);
    }

    /// <summary>
    /// A copy with the same name and the present value of every field that content can set. References inside the
    /// subtree point into the copy. A copy of an active object is awake when the call returns.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        SceneObject copy = Copier.Copy(this);
        copy.Enter(parent ? parent.Scene : World.Current.Scenes.Active, parent);
        if (copy.ActiveInHierarchy) Lifecycle.Activate(copy);
        return copy;
    }

    /// <summary>At the end of the frame, or after a delay in game seconds. Until then it works, but is neither drawn nor tapped.</summary>
    public void Destroy(float delay = 0)
    {
        if (delay > 0) World.Current.DestroyLater(this, delay);
        else Lifecycle.Doom(this);
    }

    public override string ToString() => IsGone ? $"{Name} (destroyed)" : Name;

    /// <summary>A built template becomes part of a scene, still asleep.</summary>
    internal void Enter(Scene? scene, SceneObject? parent = null)
    {
        if (parent) parent.Adopt(this);
        SetScene(scene);
        Scene?.AddIfRoot(this);
        ActiveInHierarchy = _isActive && !IsTemplate && (parent is null || parent.ActiveInHierarchy);
    }

    internal void AdoptTemplate(SceneObject child) => Adopt(child);
    internal void PresetActive(bool active) => _isActive = active;

    internal bool IsBelow(SceneObject other)
    {
        for (SceneObject? o = Parent; o is not null; o = o.Parent)
            if (ReferenceEquals(o, other)) return true;
        return false;
    }

    internal void Detach()
    {
        if (Parent is null) Scene?.Remove(this);
        else Parent._children.Remove(this);
        Parent = null;
    }

    internal void Drop(Component component) => _components.Remove(component);

    void Adopt(SceneObject child)
    {
        child.Parent = this;
        child.Scene = Scene;
        _children.Add(child);
        child.MarkMoved();
        if (IsDoomed) Lifecycle.DoomWithParent(child);
    }

    void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (SceneObject child in _children) child.SetScene(scene);
    }
}
