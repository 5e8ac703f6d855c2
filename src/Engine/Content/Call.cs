using System.Reflection;

namespace Figwick.Engine;

/// <summary>
/// An operation that content binds, with its argument: <c>&lt;Call to="Gate.Open 2.5" target="NorthGate" /&gt;</c>. "Object" stands for the
/// target itself, as in "Object.SetActive false". An operation that is a routine is started on its component.
/// </summary>
public sealed class Call
{
    const string TargetItself = "Object";

    /// <summary>"Class.Operation", and after a space the argument if it takes one.</summary>
    [Callable] public string To { get; init; } = "";
    /// <summary>Where the search for the class begins; without one, at whoever makes the call.</summary>
    public SceneObject? Target { get; init; }
    /// <summary>The argument of an operation that takes an object, or a component of one.</summary>
    public SceneObject? Subject { get; init; }

    /// <summary>A call that fails is logged, and the others are made all the same.</summary>
    public static void MakeAll(IEnumerable<Call> calls, SceneObject caller)
    {
        foreach (Call call in calls) call.Make(call.Target ?? caller);
    }

    void Make(SceneObject from)
    {
        try
        {
            (MethodInfo method, object? value) = Read(To);
            Type owner = method.ReflectedType!;
            object target = (owner == typeof(SceneObject) ? from : (object?)Operation.FindAbove(from, owner))
                ?? throw new InvalidOperationException($"Nothing here can do \"{To}\": there is no {owner.Name}");
            object?[]? arguments = method.GetParameters() is [var one] ? [value ?? SubjectAs(one.ParameterType)] : null;
            object? result = method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            if (result is IEnumerator<Wait> steps) ((Component)target).StartRoutine(steps);
        }
        catch (Exception error)
        {
            Log.Exception(error, from);
        }
    }

    object? SubjectAs(Type wanted) => Subject is null ? null : Binder.Part(Subject, wanted);

    static (MethodInfo Method, object? Value) Read(string text)
    {
        string[] words = text.Split(' ', 2, StringSplitOptions.TrimEntries);
        if (words[0].Split('.') is not [var className, var name]) throw new FormatException("write \"Class.Operation\"");
        ClassNames classes = World.Current.Resources.Classes;
        Type owner = (className == TargetItself ? typeof(SceneObject) : classes.Find(className, typeof(Component)))
            ?? throw new FormatException($"there is no component \"{className}\"{Nearest.Hint(className, classes.All)}");

        foreach (MethodInfo method in Operation.Operations(owner).Where(one => one.Name == name).OrderBy(one => one.GetParameters().Length))
        {
            ContentType? takes = method.GetParameters() is [var one] ? ContentType.Of(one.ParameterType) : null;
            if (words is [_] && takes is null or { Is: ContentType.Form.Reference }) return (method, null);
            if (words is [_, var argument] && takes?.Parse is { } parse) return (method, parse(argument));
        }
        throw new FormatException($"{owner.Name} has no operation \"{name}\" that takes {(words is [_, var given] ? given : "nothing")}");
    }

    sealed class CallableAttribute : ValueCheckAttribute
    {
        public override string? Mistake(object value)
        {
            try
            {
                Read((string)value);
                return null;
            }
            catch (FormatException error)
            {
                return $"\"{value}\" can't be called: {error.Message}";
            }
        }
    }
}
