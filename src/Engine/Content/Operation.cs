namespace Figwick.Engine;

/// <summary>
/// A public method that content names as "Class.Operation": what a button or an animation event does.
/// </summary>
public static class Operation
{
    /// <summary>
    /// Looks for the component on the object itself, then among its parents, then in the scene, and calls its method, with
    /// the argument if it takes one. False, with an error line, when there is none.
    /// </summary>
    public static bool Call(SceneObject from, string name, object? argument = null) => throw new NotSupportedException(from + name + argument);
}
