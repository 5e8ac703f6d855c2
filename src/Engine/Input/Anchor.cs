namespace Figwick.Engine;

public enum AnchorPoint
{
    LowerLeft, LowerCenter, LowerRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    UpperLeft, UpperCenter, UpperRight,
}

/// <summary>
/// Keeps its object at one of nine points of a camera's view, whatever the window's size. The object's distance from the
/// camera stays its own.
/// </summary>
public sealed class Anchor : Component
{
    /// <summary>If none is set, the nearest camera among the object's parents.</summary>
    public Camera? Camera { get; set; }
    public AnchorPoint Point { get; set; }
    /// <summary>Units to the right and up from the point.</summary>
    public Vector2 Offset { get; set; }

    protected internal override void OnEnabled() => Place();
    protected internal override void OnLateStep() => Place();

    void Place()
    {
        Camera ??= Object.GetComponentAbove<Camera>();
        if (!Camera) return;
        float depth = Camera.WorldToViewport(Object.Position).Z;
        var point = new Vector3((int)Point % 3 / 2f, (int)Point / 3 / 2f, depth);
        Object.Position = Camera.ViewportToWorld(point) + Vector3.Transform(new(Offset, 0), Camera.Object.Rotation);
    }
}
