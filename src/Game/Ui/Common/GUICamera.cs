namespace Figwick.Ui;

/// <summary>The camera that shows a scene's interface, with places at its edges to hang things on.</summary>
public sealed class GUICamera : Component
{
    static readonly WorldValue<GUICamera?> _instance = new();

    public static GUICamera? instance => throw new NotSupportedException("comes with the common interface");

    public Camera camera => throw new NotSupportedException("comes with the common interface");

    public SceneObject anchorLowerLeft => throw new NotSupportedException("comes with the common interface");
    public SceneObject anchorLowerCenter => throw new NotSupportedException("comes with the common interface");
    public SceneObject anchorLowerRight => throw new NotSupportedException("comes with the common interface");
    public SceneObject anchorMiddleLeft => throw new NotSupportedException("comes with the common interface");
    public SceneObject anchorMiddleCenter => throw new NotSupportedException("comes with the common interface");
    public SceneObject anchorMiddleRight => throw new NotSupportedException("comes with the common interface");
    public SceneObject anchorUpperLeft => throw new NotSupportedException("comes with the common interface");
    public SceneObject anchorUpperCenter => throw new NotSupportedException("comes with the common interface");
    public SceneObject anchorUpperRight => throw new NotSupportedException("comes with the common interface");

    /// <param name="screenPosition">In pixels; z is the distance from the camera.</param>
    public Vector3 ScreenToWorldPoint(Vector3 screenPosition) => throw new NotSupportedException("comes with the common interface");
}
