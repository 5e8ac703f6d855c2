namespace Figwick.Engine;

/// <summary>The order in which components wake up, sleep and end. The rules stand in one place, and hold everywhere.</summary>
static class Lifecycle
{
    /// <summary>
    /// First the whole subtree is active, with its animators posed at their start; then come all "created" hooks that are
    /// due, then all "enabled" ones, parents first. What a hook switched off meanwhile stays silent.
    /// </summary>
    internal static void Activate(SceneObject root) => Activate([root]);

    internal static void Activate(IReadOnlyList<SceneObject> roots)
    {
        var woken = new List<Component>();
        foreach (SceneObject root in roots)
            if (root.IsActive) Gather(root, woken);
        foreach (Component component in woken) (component as IActivating)?.Activating();
        // An object that the first pose has switched off counts as never active.
        woken.RemoveAll(static component => !component.Object.ActiveInHierarchy);
        foreach (Component component in woken) Create(component);
        foreach (Component component in woken)
            if (component.IsActiveAndEnabled) Enable(component);
    }

    static void Gather(SceneObject o, List<Component> woken)
    {
        o.ActiveInHierarchy = true;
        woken.AddRange(o.Components);
        foreach (SceneObject child in o.Children)
            if (child.IsActive) Gather(child, woken);
    }

    internal static void Wake(Component component)
    {
        (component as IActivating)?.Activating();
        Create(component);
        if (component.IsActiveAndEnabled) Enable(component);
    }

    static void Create(Component component)
    {
        if (component.IsCreated || component.IsGone) return;
        component.IsCreated = true;
        Guard(component, static c => c.OnCreated());
    }

    internal static void Enable(Component component)
    {
        if (component.IsLive || component.IsGone) return;
        component.IsLive = true;
        World.Current.QueueStart(component);
        Guard(component, static c => c.OnEnabled());
    }

    internal static void Switch(Component component, bool on)
    {
        if (on) Enable(component);
        else Disable(component);
    }

    static void Disable(Component component)
    {
        if (!component.IsLive) return;
        component.IsLive = false;
        Guard(component, static c => c.OnDisabled());
    }

    /// <summary>Ends the routines of the subtree too.</summary>
    internal static void Deactivate(SceneObject root)
    {
        if (!root.ActiveInHierarchy) return;
        var slept = new List<Component>();
        Sleep(root, slept);
        foreach (Component component in slept)
        {
            if (component.Routines is not null) World.Current.Routines.StopAll(component);
            Disable(component);
        }
    }

    static void Sleep(SceneObject o, List<Component> slept)
    {
        o.ActiveInHierarchy = false;
        slept.AddRange(o.Components);
        foreach (SceneObject child in o.Children)
            if (child.ActiveInHierarchy) Sleep(child, slept);
    }

    internal static void Doom(SceneObject o)
    {
        if (o.IsGone || o.IsDoomed) return;
        World.Current.DoomedObjects.Add(o);
        DoomWithParent(o);
    }

    internal static void DoomWithParent(SceneObject o)
    {
        o.IsDoomed = true;
        foreach (SceneObject child in o.Children) DoomWithParent(child);
    }

    /// <summary>
    /// What leaves a destroyed parent in the same frame lives on: a pool takes its objects back from under a closed screen.
    /// </summary>
    internal static void SpareWithoutParent(SceneObject o)
    {
        if (!o.IsDoomed || World.Current.DoomedObjects.Contains(o)) return;
        o.IsDoomed = false;
        foreach (Component component in o.Components)
            if (component.IsCreated) World.Current.QueueStart(component);
        foreach (SceneObject child in o.Children) SpareWithoutParent(child);
    }

    internal static void Doom(Component component)
    {
        if (component.IsGone || component.IsDoomed) return;
        component.IsDoomed = true;
        World.Current.DoomedComponents.Add(component);
    }

    internal static void End(SceneObject root)
    {
        if (root.IsGone) return;
        Deactivate(root);
        // OnDisabled and OnDestroyed may put something new below the object.
        while (root.GetComponentsBelow<Component>(inactiveToo: true) is { Count: > 0 } left)
            foreach (Component component in left) End(component);
        root.Detach();
        Bury(root);

        static void Bury(SceneObject o)
        {
            o.IsGone = true;
            foreach (SceneObject child in o.Children) Bury(child);
        }
    }

    internal static void End(Component component)
    {
        if (component.IsGone) return;
        if (component.Routines is not null) World.Current.Routines.StopAll(component);
        Disable(component);
        if (component.IsCreated) Guard(component, static c => c.OnDestroyed());
        component.IsGone = true;
    }

    /// <summary>An exception ends the hook that it rises out of, and is logged; the frame goes on.</summary>
    internal static void Guard<T>(T about, Action<T> hook) where T : Component
    {
        try
        {
            hook(about);
        }
        catch (Exception error)
        {
            Log.Exception(error, about);
        }
    }

    /// <summary>Each handler is called, whatever becomes of the others: when the game ends, several have something to save.</summary>
    internal static void Guard(Action? handlers)
    {
        foreach (Action handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}

/// <summary>What must stand at its start before any hook of the activated subtree runs: animators, particles.</summary>
interface IActivating
{
    void Activating();
}
