using System.Collections.Concurrent;
using System.Reflection;

namespace Figwick.Engine;

/// <summary>
/// A public method that content names as "Class.Operation": what a button or an animation event does.
/// </summary>
public static class Operation
{
    static readonly ConcurrentDictionary<(Type Owner, string Name, Type? Argument), MethodInfo?> _methods = new();

    /// <summary>
    /// Looks for the component on the object itself, then among its parents, then in the scene, and calls its method, with
    /// the argument if it takes one. False, with an error line, when there is none.
    /// </summary>
    public static bool Call(SceneObject from, string name, object? argument = null)
    {
        if (Find(name, argument?.GetType(), out string problem) is not { } method)
        {
            Log.Error(problem, from);
            return false;
        }
        Type owner = method.ReflectedType!;
        if (FindAbove(from, owner) is not { } target)
        {
            Log.Error($"Nothing here can do \"{name}\": there is no {owner.Name}", from);
            return false;
        }
        try
        {
            method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, method.GetParameters().Length == 0 ? null : [argument], null);
        }
        catch (Exception error)
        {
            Log.Exception(error, target);
        }
        return true;
    }

    /// <summary>The method that a name means, or none and the reason.</summary>
    internal static MethodInfo? Find(string name, Type? argument, out string problem)
    {
        problem = "";
        if (name.Split('.') is not [var className, var operation])
        {
            problem = $"\"{name}\" is no operation: write \"Class.Operation\"";
            return null;
        }
        ClassNames classes = World.Current.Resources.Classes;
        if (classes.Find(className, typeof(Component)) is not { } type)
        {
            problem = $"there is no component \"{className}\" for the operation \"{name}\"{Nearest.Hint(className, classes.All)}";
            return null;
        }
        MethodInfo? method = _methods.GetOrAdd((type, operation, argument), static key => Choose(key.Owner, key.Name, key.Argument));
        if (method is null) problem = WhyNone(type, operation, argument);
        return method;
    }

    /// <summary>The one that takes the argument, else the one that takes none.</summary>
    static MethodInfo? Choose(Type owner, string name, Type? argument)
    {
        MethodInfo[] named = [.. Operations(owner).Where(method => method.Name == name)];
        MethodInfo? withNone = named.FirstOrDefault(static method => method.GetParameters().Length == 0);
        if (argument is null && withNone is not null) return withNone;
        return named.FirstOrDefault(method => method.GetParameters() is [var one] && Takes(one.ParameterType, argument)) ?? withNone;
    }

    static bool Takes(Type parameter, Type? argument) => argument is null ? !parameter.IsValueType : parameter.IsAssignableFrom(argument);

    static string WhyNone(Type owner, string name, Type? argument)
    {
        string[] names = [.. Operations(owner).Select(static one => one.Name)];
        if (!names.Contains(name)) return $"{owner.Name} has no operation \"{name}\"{Nearest.Hint(name, names)}";
        string given = argument is null ? "nothing" : $"the {argument.Name} that it gets";
        return $"{owner.Name}.{name} doesn't take {given}";
    }

    internal static IEnumerable<MethodInfo> Operations(Type type) =>
        type.GetMethods(BindingFlags.Public | BindingFlags.Instance)
            .Where(static method => !method.IsSpecialName && method.GetParameters().Length <= 1 && method.DeclaringType != typeof(object));

    internal static Component? FindAbove(SceneObject from, Type type)
    {
        for (SceneObject? o = from; o is not null; o = o.Parent)
            if (o.GetComponent(type) is { } found) return found;
        return SceneObject.FindComponent(type);
    }
}
