using System.Collections.Concurrent;
using System.Reflection;

namespace Figwick.Engine;

/// <summary>
/// A public method that content names as "Class.Operation": what a button or an animation event does.
/// </summary>
public static class Operation
{
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> _methods = new();

    /// <summary>
    /// Looks for the component on the object itself, then among its parents, then in the scene, and calls its method, with
    /// the argument if it takes one. False, with an error line, when there is none.
    /// </summary>
    public static bool Call(SceneObject from, string name, object? argument = null)
    {
        if (Find(World.Current.Resources.Classes, name, out string problem) is not { } method)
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
    internal static MethodInfo? Find(ClassNames classes, string name, out string problem)
    {
        problem = "";
        if (name.Split('.') is not [var className, var operation])
        {
            problem = $"\"{name}\" is no operation: write \"Class.Operation\"";
            return null;
        }
        if (classes.Find(className, typeof(Component)) is not { } type)
        {
            problem = $"there is no component \"{className}\" for the operation \"{name}\"{Nearest.Hint(className, classes.All)}";
            return null;
        }
        MethodInfo? method = _methods.GetOrAdd((type, operation), static key => Operations(key.Item1).FirstOrDefault(one => one.Name == key.Item2));
        if (method is null) problem = $"{className} has no operation \"{operation}\"{Nearest.Hint(operation, Operations(type).Select(static one => one.Name))}";
        return method;
    }

    static IEnumerable<MethodInfo> Operations(Type type) =>
        type.GetMethods(BindingFlags.Public | BindingFlags.Instance)
            .Where(static method => !method.IsSpecialName && method.GetParameters().Length <= 1 && method.DeclaringType != typeof(object));

    static Component? FindAbove(SceneObject from, Type type)
    {
        for (SceneObject? o = from; o is not null; o = o.Parent)
            if (o.GetComponent(type) is { } found) return found;
        return SceneObject.FindComponent(type);
    }
}
