namespace Figwick.City;

/// <summary>From how far away a swipe may ask for the turn towards one neighbour.</summary>
public sealed class TurningForgivenessOverrideData
{
    public PathNode pathNode { get; init; }
    public float turningForgiveness { get; init; }
}
