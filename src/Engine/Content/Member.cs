namespace Figwick.Engine;

/// <summary>
/// A field or property that content can set, by its name in content. Made once for each class; getters and setters are
/// compiled, so that animators and copies use them every frame without boxing.
/// </summary>
public sealed class Member
{
    public string Name { get; } = "";
    public Type Type { get; } = typeof(object);

    /// <summary>Upper and lower case of the first letter make no difference: content writes "header" for Header.</summary>
    public static Member? Find(Type owner, string name) => throw new NotSupportedException(owner + name);

    public Func<object, T> Getter<T>() => throw new NotSupportedException();
    public Action<object, T> Setter<T>() => throw new NotSupportedException();
}
