namespace Figwick.Core;

/// <summary>The one component that everybody reaches by its class. None as soon as it is destroyed, alone or with its scene.</summary>
public sealed class Living<T> where T : Component
{
    // Weak: a strong reference to the component would keep its whole scene in memory after that has been left.
    readonly WorldValue<WeakReference<T>?> _last = new();

    public T? Value
    {
        get => _last.Value is { } last && last.TryGetTarget(out T? living) && living ? living : null;
        set => _last.Value = value is null ? null : new(value);
    }

    /// <summary>Takes the component, unless there is another one. Then it goes, with its object.</summary>
    public bool Claim(T component)
    {
        if (Value) component.Object.Destroy();
        else Value = component;
        return Value == component;
    }
}

public static class LivingExtensions
{
    /// <summary>The one that there is, or a new one, which outlives scenes. None once the game ends.</summary>
    public static T? GetOrMake<T>(this Living<T> living) where T : Component, new()
    {
        if (living.Value is null && !World.Current.IsQuitting)
        {
            living.Value = new SceneObject(typeof(T).Name).AddComponent<T>();
            living.Value.Object.KeepAcrossScenes();
        }
        return living.Value;
    }
}
