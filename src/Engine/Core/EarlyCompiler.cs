using System.Reflection;
using System.Runtime.CompilerServices;

namespace Figwick.Engine;

/// <summary>
/// Code is compiled when it first runs, which would be a tenth of a city's first load, and a hitch in each screen that opens. So all
/// of it is compiled beside the game while the player reads the first pages. A published game comes compiled, and leaves little to do.
/// </summary>
static class EarlyCompiler
{
    const BindingFlags OwnMembers =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static int _hasBegun;

    /// <summary>Once in a process, however many windows it opens.</summary>
    internal static void Start(IReadOnlyList<Assembly> game)
    {
        if (Interlocked.Exchange(ref _hasBegun, 1) == 1) return;
        new Thread(() => Compile([typeof(EarlyCompiler).Assembly, .. game]))
        {
            Name = "Early compiler", IsBackground = true, Priority = ThreadPriority.BelowNormal,
        }.Start();
    }

    static void Compile(IEnumerable<Assembly> assemblies)
    {
        foreach (Type type in assemblies.Distinct().SelectMany(static assembly => assembly.GetTypes()))
            foreach (MethodBase method in type.GetMethods(OwnMembers).Concat<MethodBase>(type.GetConstructors(OwnMembers)))
                if (HasCodeToCompile(method)) TryCompile(method);
    }

    static void TryCompile(MethodBase method)
    {
        try
        {
            // Without this PrepareMethod silently passes over most virtual methods, and with them the steps of all routines.
            method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception)
        {
            // The method may be meant for another system. Whoever calls it will hear of it.
        }
    }

    static bool HasCodeToCompile(MethodBase method) =>
        !method.IsAbstract && method.GetMethodImplementationFlags() == MethodImplAttributes.IL && !method.ContainsGenericParameters;
}
