namespace Figwick.Ui;

/// <summary>Pushes a box back into the view when it would stand out: speech bubbles beside buttons at the edge.</summary>
public sealed class KeepOnScreenSprite : Component
{
    Camera? _camera;
    Vector3 _originalPosition;
    Snapshot _last;
    bool _isDirty;

    /// <summary>What is moved.</summary>
    public SceneObject holder;
    /// <summary>What must stay in the view: a sprite or a label.</summary>
    public Renderer boundsSprite;
    /// <summary>From the view's edges; in pixels, or in units with <see cref="useWorldCoordinates"/>.</summary>
    public Vector2 padding;
    public bool useWorldCoordinates;
    public bool checkHorizontal = true;
    public bool checkVertical = true;

    /// <summary>To be called when another camera shows it.</summary>
    public void ResetCameras()
    {
        if (CameraUtility.GetCameraRenderingObject(boundsSprite.Object) is not { } camera) return;
        _camera = camera;
        _isDirty = true;
    }

    /// <summary>Where it stands while there is room.</summary>
    public void SetOriginalPosition(Vector3 localPosition)
    {
        holder.LocalPosition = _originalPosition = localPosition;
        _isDirty = true;
    }

    protected override void OnEnabled() => _isDirty = true;

    protected override void OnStart()
    {
        _originalPosition = holder.LocalPosition;
        ResetCameras();
    }

    protected override void OnLateStep()
    {
        if (_camera && (_isDirty || Look() != _last)) Place(_camera);
        _last = Look();
    }

    Snapshot Look() => new(Object.Position, Object.LocalScale, holder.LocalScale, boundsSprite.Bounds, padding, Screen.Height);

    void Place(Camera camera)
    {
        _isDirty = false;
        holder.LocalPosition = _originalPosition;
        Bounds box = boundsSprite.Bounds;
        Vector3 low = camera.WorldToScreen(box.Min), high = camera.WorldToScreen(box.Max);
        Vector2 edge = useWorldCoordinates ? padding * Screen.Scale : padding;
        Vector3 way = Vector3.Zero;
        if (checkHorizontal) way.X = WayInside(low.X, high.X, Screen.Width, edge.X);
        if (checkVertical) way.Y = WayInside(low.Y, high.Y, Screen.Height, edge.Y);
        holder.Position += camera.ScreenToWorld(low + way) - camera.ScreenToWorld(low);
    }

    /// <summary>What is too large keeps to the right and upper edge.</summary>
    static float WayInside(float low, float high, float end, float padding)
    {
        if (high > end - padding) return end - padding - high;
        return low < padding ? padding - low : 0;
    }

    readonly record struct Snapshot(Vector3 Position, Vector3 Scale, Vector3 HolderScale, Bounds Box, Vector2 Padding, int ScreenHeight);
}
