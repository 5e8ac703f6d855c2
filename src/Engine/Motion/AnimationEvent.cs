namespace Figwick.Engine;

/// <summary>A moment of a state that calls an operation. The operation may take it as its argument.</summary>
public sealed record AnimationEvent
{
    /// <summary>Seconds from the start of the state.</summary>
    public float At { get; init; }
    /// <summary>"Class.Operation"; the state machine's own when it is empty.</summary>
    [OperationName(typeof(AnimationEvent))] public string Call { get; init; } = "";
    public string Text { get; init; } = "";
    public float Number { get; init; }
    public int Whole { get; init; }
    /// <summary>A prefab to spawn.</summary>
    public SceneObject? Template { get; init; }
}
