using System.Diagnostics.CodeAnalysis;

namespace Figwick.Collection;

/// <summary>
/// A turntable: what stands below its object is turned by drags and twists, and coasts when it is let go. The tower's pages share
/// one, and each sets the options that it wants when it is shown.
/// </summary>
public sealed partial class ModelViewer : Component
{
    Quaternion _initialRotation;
    /// <summary>The turn of the last frame, which fades once the drag is over.</summary>
    Quaternion _rotateBy = Quaternion.Identity;
    /// <summary>Where a reset or a snap is easing to.</summary>
    Quaternion? _desiredRotation;
    /// <summary>The pointer of the last frame; none without a drag.</summary>
    Vector2? _heldAt;

    /// <summary>Degrees for each inch of a drag.</summary>
    public float xSpeed = 200, ySpeed = 200;
    public float rotationDampening = 5;
    public bool autoRotate;
    /// <summary>Degrees a second, about the axis of that name.</summary>
    public float autoRotateSpeedX = 10, autoRotateSpeedY;
    /// <summary>It answers only on <see cref="hitArea"/>, and not at all while that is hidden.</summary>
    public bool useHitArea;
    public InterfaceItem? hitArea;
    /// <summary>After a drag it settles into the nearest of these, if there are any.</summary>
    public List<Vector3> snappingRotations = [];
    [AllowNull] public ZoomCamera viewerCamera;
    public TapGesture tapGesture;
    public TwistGesture rotateGesture;
    public bool rotateGestureEnabled = true;
    public bool doubleTapToReset = true;

    bool IsInReach => !useHitArea || hitArea is { IsActiveAndEnabled: true };

    public void ResetRotation()
    {
        Object.Rotation = _initialRotation;
        Halt();
    }

    protected override void OnCreated()
    {
        if (!viewerCamera) viewerCamera = SceneObject.FindComponent<ZoomCamera>()!;
        _initialRotation = Object.Rotation;
        tapGesture.DoubleTapped += HandleDoubleTap;
        rotateGesture.Twisted += HandleTwist;
    }

    protected override void OnDisabled() => Halt();

    protected override void OnStep()
    {
        // A page that holds the model in a pose of its own mustn't inherit the swing of the one before.
        if (!IsInReach) Halt();
        else if (Keys.Pressed(Key.R)) EaseHome();
        if (MVKRequestFlag.isInviteScreenActive) return;
        if (rotateGesture.IsArmed)
        {
            Halt();
            return;
        }
        FollowPointer();
        Turn(Math.Min(1, Time.Delta * rotationDampening));
    }

    void Halt()
    {
        _rotateBy = Quaternion.Identity;
        _desiredRotation = null;
        _heldAt = null;
    }

    void EaseTo(Quaternion rotation)
    {
        _rotateBy = Quaternion.Identity;
        _desiredRotation = rotation;
    }

    void EaseHome()
    {
        EaseTo(_initialRotation);
        viewerCamera.Reset();
    }

    // Two quick clicks on an arrow are two pages, not a reset.
    void HandleDoubleTap(Tap tap)
    {
        if (doubleTapToReset && tap.On?.GetComponent<InterfaceItem>() == (useHitArea ? hitArea : null)) EaseHome();
    }

    void HandleTwist(float degrees)
    {
        if (rotateGestureEnabled && IsInReach && !MVKRequestFlag.isInviteScreenActive)
            Object.Rotation *= About(viewerCamera.Object.Forward, degrees);
    }

    void FollowPointer()
    {
        if (Pointer.Pressed && (!useHitArea || hitArea is { IsPressed: true }))
        {
            _heldAt = Pointer.Position;
            _desiredRotation = null;
        }
        else if (_heldAt is { } last && Pointer.Held)
        {
            Vector2 inches = (last - Pointer.Position) / Screen.Density;
            _rotateBy = About(viewerCamera.Object.Up, inches.X * xSpeed) * About(viewerCamera.Object.Right, -inches.Y * ySpeed);
            _heldAt = Pointer.Position;
        }
        else if (_heldAt is not null)
        {
            _heldAt = null;
            if (snappingRotations.Count > 0)
                EaseTo(snappingRotations.Select(Maths.FromEuler).MaxBy(rest => Likeness(rest, Object.Rotation)));
        }
    }

    void Turn(float ease)
    {
        if (_desiredRotation is { } desired)
        {
            Object.Rotation = Quaternion.Lerp(Object.Rotation, desired, ease);
            if (AreAlike(Object.Rotation, desired))
            {
                Object.Rotation = desired;
                _desiredRotation = null;
            }
        }
        else if (!AreAlike(_rotateBy, Quaternion.Identity))
        {
            Object.Rotation = Quaternion.Normalize(Object.Rotation * _rotateBy);
            _rotateBy = Quaternion.Lerp(_rotateBy, Quaternion.Identity, ease);
        }
        else if (autoRotate && _heldAt is null) Object.LocalEuler += new Vector3(autoRotateSpeedX, autoRotateSpeedY, 0) * Time.Delta;
    }

    /// <summary>A turn about an axis of the world, as the turntable itself sees it.</summary>
    Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.Transform(axis, Quaternion.Conjugate(Object.Rotation)), degrees * Maths.ToRadians);

    /// <summary>1 for the same rotation, 0 for the opposite one.</summary>
    static float Likeness(Quaternion a, Quaternion b) => MathF.Abs(Quaternion.Dot(a, b));

    static bool AreAlike(Quaternion a, Quaternion b) => Likeness(a, b) > 0.999999f;
}
