namespace Figwick.Ui;

/// <summary>The camera that shows a scene's interface, with places at its edges to hang things on.</summary>
public sealed class GUICamera : Component
{
    static readonly Living<GUICamera> _instance = new();

    readonly Dictionary<AnchorPoint, SceneObject> _anchors = [];

    /// <summary>None in scenes without an interface.</summary>
    public static GUICamera? instance => _instance.Value;

    public Camera camera { get; private set; }

    public SceneObject anchorLowerLeft => GetAnchor(AnchorPoint.LowerLeft);
    public SceneObject anchorLowerCenter => GetAnchor(AnchorPoint.LowerCenter);
    public SceneObject anchorLowerRight => GetAnchor(AnchorPoint.LowerRight);
    public SceneObject anchorMiddleLeft => GetAnchor(AnchorPoint.MiddleLeft);
    public SceneObject anchorMiddleCenter => GetAnchor(AnchorPoint.MiddleCenter);
    public SceneObject anchorMiddleRight => GetAnchor(AnchorPoint.MiddleRight);
    public SceneObject anchorUpperLeft => GetAnchor(AnchorPoint.UpperLeft);
    public SceneObject anchorUpperCenter => GetAnchor(AnchorPoint.UpperCenter);
    public SceneObject anchorUpperRight => GetAnchor(AnchorPoint.UpperRight);

    /// <param name="screenPosition">In pixels; z is the distance from the camera.</param>
    public Vector3 ScreenToWorldPoint(Vector3 screenPosition) => camera.ScreenToWorld(screenPosition);

    /// <summary>Made when it is first asked for, unless the scene has one directly below the camera.</summary>
    public SceneObject GetAnchor(AnchorPoint point)
    {
        if (_anchors.TryGetValue(point, out SceneObject? known)) return known;
        var made = new SceneObject($"Anchor ({point})", Object) { LocalPosition = new(0, 0, -Object.LocalPosition.Z) };
        // It takes its place when it wakes up, so it must know the place by then.
        made.SetActive(false);
        Anchor anchor = made.AddComponent<Anchor>();
        anchor.Camera = camera;
        anchor.Point = point;
        made.SetActive(true);
        return _anchors[point] = made;
    }

    protected override void OnCreated()
    {
        _instance.Value = this;
        camera = GetComponent<Camera>()!;
        foreach (SceneObject child in Object.Children)
            if (child.IsActive && child.GetComponent<Anchor>() is { } anchor && !_anchors.TryAdd(anchor.Point, child)) child.Destroy();
    }
}
