namespace Figwick.Core;

/// <summary>Tells where the first finger is, on the screen and on the ground below the scene's camera.</summary>
public sealed class InputHelper : Component
{
    static readonly Living<InputHelper> _instance = new();
    static readonly Plane _ground = new(Vector3.UnitY, 0);

    Vector3 _worldPoint;
    bool _isWorldPointKnown;

    public static InputHelper? instance => _instance.Value;

    public Camera mainCamera { get; private set; }

    /// <summary>The point of the ground below the pointer. While nothing is pressed it stays where it was.</summary>
    public Vector3 worldPoint
    {
        get
        {
            if (_isWorldPointKnown || !Pointer.Held) return _worldPoint;
            _isWorldPointKnown = true;
            return _worldPoint = ScreenToWorldPoint(new(Pointer.Position, 0));
        }
    }

    // Buttons count fingers: 0 is the first one that touches the screen.
    public static bool GetButtonDown(int button) => PhaseOf(button) is TouchPhase.Began;
    public static bool GetButton(int button) => PhaseOf(button) is TouchPhase.Moved or TouchPhase.Still;
    public static bool GetButtonUp(int button) => PhaseOf(button) is TouchPhase.Ended or TouchPhase.Cancelled;

    public static Vector3 GetPosition(int button) =>
        button < Pointer.Touches.Count ? new(Pointer.Touches[button].Position, 0) : Vector3.Zero;

    /// <summary>Where the ground is seen at a pixel.</summary>
    public Vector3 ScreenToWorldPoint(Vector3 point)
    {
        Ray ray = mainCamera.ScreenRay(new(point.X, point.Y));
        return ray.At(ray.DistanceTo(_ground));
    }

    protected override void OnCreated() => _instance.Value = this;
    protected override void OnStart() => mainCamera = Camera.Main ?? Camera.All[0];
    protected override void OnPhysicsStep() => _isWorldPointKnown = false;

    static TouchPhase? PhaseOf(int button) => button < Pointer.Touches.Count ? Pointer.Touches[button].Phase : null;
}
