namespace Figwick.Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component of a class (or a subclass, or with an interface) on this object.</summary>
    public T? GetComponent<T>() where T : class
    {
        foreach (Component component in _components)
            if (component is T found && !component.IsGone) return found;
        return null;
    }

    internal Component? GetComponent(Type type)
    {
        foreach (Component component in _components)
            if (type.IsInstanceOfType(component) && !component.IsGone) return component;
        return null;
    }

    /// <summary>On this object or, in the order of the hierarchy, below it.</summary>
    public T? GetComponentBelow<T>(bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !_isActive) return null;
        if (GetComponent<T>() is { } own) return own;
        foreach (SceneObject child in _children)
            if (child.GetComponentBelow<T>(inactiveToo) is { } found) return found;
        return null;
    }

    /// <summary>All on this object and below it, in the order of the hierarchy.</summary>
    public List<T> GetComponentsBelow<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, inactiveToo);
        return found;
    }

    internal void CollectBelow<T>(List<T> found, bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !_isActive) return;
        foreach (Component component in _components)
            if (component is T one && !component.IsGone) found.Add(one);
        foreach (SceneObject child in _children) child.CollectBelow(found, inactiveToo);
    }

    /// <summary>On this object or the nearest parent that has it.</summary>
    public T? GetComponentAbove<T>() where T : class
    {
        for (SceneObject? o = this; o is not null; o = o.Parent)
            if (o.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>A child by its name, or a descendant by its path: "Header/Icon".</summary>
    public SceneObject? FindChild(string path)
    {
        SceneObject? at = this;
        foreach (string name in path.Split('/'))
        {
            at = at._children.Find(child => child.Name == name);
            if (at is null) return null;
        }
        return at;
    }

    /// <summary>The first of that name at any depth, in the order of the hierarchy.</summary>
    public SceneObject? FindDescendant(string name)
    {
        foreach (SceneObject child in _children)
        {
            if (child.Name == name) return child;
            if (child.FindDescendant(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>An active object of the loaded scenes by its name.</summary>
    public static SceneObject? Find(string name) => FindWhere(o => o.Name == name);

    /// <summary>The one component of a class in the loaded scenes: an active one if there is any, else an inactive one.</summary>
    public static T? FindComponent<T>() where T : class => FindComponent(typeof(T)) as T;

    /// <summary>All components of a class in the loaded scenes.</summary>
    /// <param name="inactiveToo">Those on active objects are found much sooner: most of a scene sleeps.</param>
    public static List<T> FindComponents<T>(bool inactiveToo = true) where T : class
    {
        var found = new List<T>();
        foreach (SceneObject root in World.Current.Scenes.AllRoots()) root.CollectBelow(found, inactiveToo);
        return found;
    }

    internal static Component? FindComponent(Type type)
    {
        Component? asleep = null;
        foreach (SceneObject root in World.Current.Scenes.AllRoots())
            if (root.FindAwake(type, ref asleep) is { } found) return found;
        return asleep;
    }

    /// <summary>The first one asleep, or destroyed in this frame, is noted on the way.</summary>
    Component? FindAwake(Type type, ref Component? asleep)
    {
        if (GetComponent(type) is { } own)
        {
            if (ActiveInHierarchy && !IsDoomed && !own.IsDoomed) return own;
            asleep ??= own;
        }
        foreach (SceneObject child in _children)
            if (child.FindAwake(type, ref asleep) is { } found) return found;
        return null;
    }

    static SceneObject? FindWhere(Predicate<SceneObject> fits)
    {
        foreach (SceneObject root in World.Current.Scenes.AllRoots())
            if (Search(root) is { } found) return found;
        return null;

        SceneObject? Search(SceneObject at)
        {
            if (!at.ActiveInHierarchy || at.IsDoomed) return null;
            if (fits(at)) return at;
            foreach (SceneObject child in at._children)
                if (Search(child) is { } found) return found;
            return null;
        }
    }
}
