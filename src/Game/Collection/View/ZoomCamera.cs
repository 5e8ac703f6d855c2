using System.Diagnostics.CodeAnalysis;

namespace Figwick.Collection;

/// <summary>Keeps its distance from what it looks at. A pinch brings it nearer and narrows its view at once.</summary>
public abstract class ZoomCamera : Component
{
    float _currentDistance, _zoomDelta;

    /// <summary>If not set, the one on its object, or else the main one.</summary>
    [AllowNull] public Camera camera;
    /// <summary>What the camera looks at. It is put in front of the camera when that is created.</summary>
    [AllowNull] public SceneObject target;
    /// <summary>Moves the target in the picture: up for a positive y, away for a positive z.</summary>
    public Vector3 targetOffset;
    public float defaultDistance = 3, minDistance, maxDistance;
    public float defaultFOV = 60, minFOV, maxFOV;
    public int zoomRate;
    public float zoomDampening;
    public bool zoomEnabled = true;
    /// <summary>If not set, the one on its object.</summary>
    [AllowNull] public PinchGesture scaleGesture;
    /// <summary>Tells distance and field of view, for whoever tunes them.</summary>
    public Label? debugText;

    [NotContent] public float DesiredDistance { get; set; }
    [NotContent] public float DesiredFOV { get; set; }

    /// <summary>Eases back to how it began. The offset stays: it is the page's framing, not the player's doing.</summary>
    public void Reset()
    {
        DesiredDistance = defaultDistance;
        DesiredFOV = defaultFOV;
    }

    /// <summary>What is looked at when content names nothing.</summary>
    protected abstract SceneObject FindTarget();

    protected override void OnCreated()
    {
        if (!camera) camera = GetComponent<Camera>() ?? Camera.Main!;
        if (!scaleGesture) scaleGesture = GetComponent<PinchGesture>()!;
        if (!target) target = FindTarget();
        ResetAtOnce();
        target.Position = Object.Position + Object.Forward * _currentDistance;
        scaleGesture.Scaled += inches => _zoomDelta = zoomEnabled && Enabled ? inches : 0;
    }

    // A page that places the camera itself counts on its usual view.
    protected override void OnDisabled() => ResetAtOnce();

    protected override void OnLateStep()
    {
        float zoom = 1 - _zoomDelta * Time.Delta * zoomRate, ease = Math.Min(1, Time.Delta * zoomDampening);
        _zoomDelta = 0;
        DesiredDistance = Math.Clamp(DesiredDistance * zoom, minDistance, maxDistance);
        DesiredFOV = Math.Clamp(DesiredFOV * zoom, minFOV, maxFOV);

        (float Distance, float FOV) before = (_currentDistance, camera.FieldOfView);
        _currentDistance = float.Lerp(_currentDistance, DesiredDistance, ease);
        camera.FieldOfView = float.Lerp(camera.FieldOfView, DesiredFOV, ease);
        Object.Position = target.Position - (Object.Forward * _currentDistance + targetOffset);
        if (before != (_currentDistance, camera.FieldOfView)) ShowNumbers();
    }

    void ResetAtOnce()
    {
        Reset();
        _currentDistance = defaultDistance;
        camera.FieldOfView = defaultFOV;
        ShowNumbers();
    }

    void ShowNumbers()
    {
        if (debugText) debugText.Text = FormattableString.Invariant($"Distance: {Cut(_currentDistance)}\nFOV: {Cut(camera.FieldOfView)}");

        static float Cut(float value) => MathF.Floor(value * 100) / 100;
    }
}
