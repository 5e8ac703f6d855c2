namespace Figwick.Core;

/// <summary>A component that scenes hold once. It is sought when it is first asked for, and again after its end.</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    static readonly WorldValue<T?> s_Instance = new();

    public static T? Instance
    {
        get
        {
            if (isSingletonAvailable) return s_Instance.Value;
            if (FindInstance() is { } found)
            {
                s_Instance.Value = found;
                found.OnSingletonInstantiated();
                return found;
            }
            Log.Warning($"[MonoSingleton] No instance of {typeof(T).Name} found.");
            return null;
        }
    }

    public static bool isSingletonAvailable => s_Instance.Value;

    /// <summary>Finds the component without making it the instance.</summary>
    public static T? FindInstance() => isSingletonAvailable ? s_Instance.Value : FindHelper.FindInstance<T>();

    public static void TouchInstance()
    {
        if (!Instance) Log.Error("[MonoSingleton] Error initializing singleton");
    }

    protected virtual void OnSingletonInstantiated() { }
}
