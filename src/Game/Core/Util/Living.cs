namespace Figwick.Core;

/// <summary>The one component that everybody reaches by its class. It is none as soon as it is destroyed, as with its scene.</summary>
public sealed class Living<T> where T : Component
{
    readonly WorldValue<T?> _last = new();

    public T? Value
    {
        get => _last.Value is { } last && last ? last : null;
        set => _last.Value = value;
    }
}
