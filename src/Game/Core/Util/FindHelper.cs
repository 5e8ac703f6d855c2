namespace Figwick.Core;

public static class FindHelper
{
    /// <summary>The one component of a class in the loaded scenes. Only without an active one does an inactive one count.</summary>
    public static T? FindInstance<T>() where T : Component
    {
        List<T> all = SceneObject.FindComponents<T>();
        if (all.Find(one => one.Object.ActiveInHierarchy) is { } active) return active;
        if (all.Count > 1) Log.Error($"[MonoSingleton] Found multiple instances of singleton: {typeof(T).Name}");
        return all.GetFirstItem();
    }
}
