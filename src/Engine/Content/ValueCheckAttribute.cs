namespace Figwick.Engine;

/// <summary>
/// A rule for what content may write as a value, beside the value's type. Only the <see cref="ContentCheck"/> applies it, so it may take
/// its time.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, AllowMultiple = true)]
public abstract class ValueCheckAttribute : Attribute
{
    /// <summary>What is wrong with it, or none.</summary>
    public abstract string? Mistake(object value);
}

/// <summary>A text that names an operation, like "PopupDialog.Confirm", and what that is called with.</summary>
public sealed class OperationNameAttribute(Type argument) : ValueCheckAttribute
{
    public override string? Mistake(object value) =>
        value is "" || Operation.Find((string)value, argument, out string problem) is not null ? null : problem;
}

/// <summary>One or more names of things in a folder: <c>[In("Audio/SFX/")]</c>.</summary>
public sealed class InAttribute(string folder) : ValueCheckAttribute
{
    public override string? Mistake(object value)
    {
        ResourceStore store = World.Current.Resources;
        IEnumerable<string> names = value as IEnumerable<string> ?? [(string)value];
        string? lost = names.FirstOrDefault(name => name != "" && !store.HasAnything(folder + name));
        return lost is null ? null : $"there is no \"{folder}{lost}\"{store.PathHint(folder + lost)}";
    }
}

/// <summary>A text that names a state of an animation.</summary>
public sealed class StateNameAttribute : ValueCheckAttribute
{
    public override string? Mistake(object value) =>
        value is "" || StateMachine.FindWith((string)value).Any() ? null : $"no animation has a state \"{value}\"";
}

/// <summary>A text that names a class for <see cref="Resources.Make{T}"/>.</summary>
public sealed class ClassNameAttribute<T> : ValueCheckAttribute where T : class
{
    public override string? Mistake(object value) =>
        value is "" || World.Current.Resources.Classes.Find((string)value, typeof(T)) is { IsAbstract: false } ? null
            : $"there is no {typeof(T).Name} \"{value}\"";
}
