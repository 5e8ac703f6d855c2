namespace Figwick.Spare;

/// <summary>Hangs its object on an anchor that stands elsewhere in the scene.</summary>
public sealed class AnchoredMenuItem : Component
{
    public Anchor cameraAnchor;
    public Vector3 localPositionToAnchor;

    protected override void OnStart()
    {
        Object.SetParent(cameraAnchor.Object);
        Object.LocalPosition = localPositionToAnchor;
    }
}
