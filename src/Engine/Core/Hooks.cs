using System.Collections.Concurrent;
using System.Reflection;

namespace Figwick.Engine;

/// <summary>Which per-frame hooks a class overrides, so that nobody is called for nothing.</summary>
sealed record Hooks(bool Steps, bool LateSteps, bool PhysicsSteps)
{
    static readonly ConcurrentDictionary<Type, Hooks> _known = new();

    internal static Hooks Of(Type type) => _known.GetOrAdd(type, static type => new(
        Overrides(type, nameof(Component.OnStep)),
        Overrides(type, nameof(Component.OnLateStep)),
        Overrides(type, nameof(Component.OnPhysicsStep))));

    static bool Overrides(Type type, string hook)
    {
        const BindingFlags AnyMethod = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetMethod(hook, AnyMethod, Type.EmptyTypes)!.DeclaringType != typeof(Component);
    }
}
