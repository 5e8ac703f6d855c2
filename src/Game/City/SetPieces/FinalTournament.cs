namespace Figwick.City;

/// <summary>The ship of the last tournament, and what becomes of the villain after it.</summary>
public sealed class FinalTournament : Component
{
    public SceneObject cameraTarget;
    public PathNode entranceNode;
    /// <summary>The camera's, away from the entrance.</summary>
    public float originalZoomFactor = 9;
}
