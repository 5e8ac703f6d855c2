namespace Figwick.Engine;

/// <summary>Plays for ever on top of the states, and is mixed in by its weight from 0 to 1.</summary>
public sealed class StateLayer : Clip
{
    public float Weight { get; init; }
}
