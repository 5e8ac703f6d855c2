namespace Figwick.Engine;

/// <summary>
/// A window on a list that is longer than the room for it. The window is the <see cref="FlatCollider"/> of its object; flat things
/// below <see cref="Content"/> are seen and tapped only there. The player drags the list, flicks it, or turns the wheel over it.
/// </summary>
public sealed class ScrollArea : Component
{
    /// <summary>A press that has moved less, in units, is still a tap.</summary>
    const float DragThreshold = 6;
    const float UnitsPerNotch = 48;
    /// <summary>How quickly a flicked list comes to rest: it glides for as far as it would go in 1/Friction s.</summary>
    const float Friction = 8;
    const float SlowestGlide = 4;

    static readonly WorldValue<List<ScrollArea>> _open = new(() => []);

    FlatCollider _window = null!;
    float _top, _value, _speed, _pointerHeight;
    Camera? _pressedThrough;
    bool _isDragged;

    /// <summary>The list. It is placed as when its start is in view, and moves up from there.</summary>
    public SceneObject Content { get; set; } = null!;
    public ScrollBar? Bar { get; set; }

    public float ContentLength
    {
        get;
        set
        {
            field = Math.Max(0, value);
            if (IsCreated) Place();
        }
    }

    /// <summary>The window's height. Once it has been set, the window hangs down from its object.</summary>
    [NotContent]
    public float VisibleLength
    {
        get => GetComponent<FlatCollider>()!.Area.Height;
        set
        {
            FlatCollider window = GetComponent<FlatCollider>()!;
            window.Size = window.Size with { Y = value };
            window.Offset = new(0, -value / 2);
            // With another height, the same Value means another offset.
            if (IsCreated) Place();
        }
    }

    /// <summary>From 0 at the list's start to 1 at its end. Setting it ends a glide.</summary>
    [NotContent]
    public float Value
    {
        get => _value;
        set
        {
            _value = Math.Clamp(value, 0, 1);
            _speed = 0;
            if (IsCreated) Place();
        }
    }

    /// <summary>How many units of the list lie above the window.</summary>
    [NotContent]
    public float Offset { get => _value * Way; set => Value = Way > 0 ? value / Way : 0; }

    /// <summary>The player can't scroll the list, for example while something in it is dragged aside.</summary>
    [NotContent]
    public bool IsHeld { get; set; }

    float Way => Math.Max(0, ContentLength - VisibleLength);

    /// <summary>Asked in place of the <see cref="Pointer"/>, as a list may lie on a window that <see cref="KeepsPresses"/>.</summary>
    internal static InputState Input => World.Current.Input;

    /// <summary>The area in whose list an object lies.</summary>
    internal static ScrollArea? Holding(SceneObject o)
    {
        foreach (ScrollArea area in _open.Value)
            if (o.Layer == area.Content.Layer && IsWithin(o, area.Content)) return area;
        return null;
    }

    internal bool Shows(in Ray ray) => _window.IsHit(ray, out _, out _);

    internal Rect PixelsIn(Camera camera)
    {
        Rect area = _window.Area;
        Vector3 low = camera.WorldToScreen(Vector3.Transform(new(area.X, area.Y, 0), Object.ToWorld));
        Vector3 high = camera.WorldToScreen(Vector3.Transform(new(area.Right, area.Top, 0), Object.ToWorld));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>The camera through which the pointer is on that object or on something below it, with nothing in between.</summary>
    internal static Camera? PointedThrough(SceneObject root)
    {
        if (ItemDispatcher.Topmost(Pointer.Position) is not { } top || !IsWithin(top.Object, root)) return null;
        foreach (Camera camera in Camera.All)
            if (camera.Mask.Has(top.Object.Layer) && top.IsHit(camera.ScreenRay(Pointer.Position), out _, out _)) return camera;
        return null;
    }

    internal static float PointerHeightIn(SceneObject o, Camera camera) =>
        Vector3.Transform(camera.ScreenRay(Pointer.Position).Origin, o.FromWorld).Y;

    protected internal override void OnCreated()
    {
        _window = GetComponent<FlatCollider>()!;
        _top = Content.LocalPosition.Y;
        Bar?.Area = this;
        Place();
    }

    protected internal override void OnEnabled() => _open.Value.Add(this);

    protected internal override void OnDisabled()
    {
        _open.Value.Remove(this);
        _pressedThrough = null;
        _speed = 0;
    }

    protected internal override void OnStep()
    {
        if (IsHeld)
        {
            _pressedThrough = null;
            _speed = 0;
            return;
        }
        if (Input.Pressed) Grab();
        else if (_pressedThrough) Drag(_pressedThrough);
        else if (Pointer.Wheel != 0 && PointedThrough(Object)) _speed -= Pointer.Wheel * UnitsPerNotch * Friction;
        if (!_pressedThrough) Glide();
    }

    static bool IsWithin(SceneObject o, SceneObject root) => ReferenceEquals(o, root) || o.IsBelow(root);

    void Grab()
    {
        bool isOnBar = Bar && PointedThrough(Bar.Object);
        _pressedThrough = isOnBar ? null : PointedThrough(Object);
        _isDragged = false;
        _speed = 0;
        if (_pressedThrough) _pointerHeight = PointerHeightIn(Object, _pressedThrough);
    }

    void Drag(Camera camera)
    {
        if (!Input.Held) _pressedThrough = null;
        float moved = PointerHeightIn(Object, camera) - _pointerHeight;
        if (!_isDragged)
        {
            if (Way == 0 || MathF.Abs(moved) < DragThreshold) return;
            _isDragged = true;
            InterfaceItem.PressedNow?.LetGo();
        }
        _pointerHeight += moved;
        ScrollBy(moved);
        float seconds = World.Current.Clock.RealStep;
        if (seconds > 0) _speed = float.Lerp(_speed, moved / seconds, 0.4f);
    }

    void Glide()
    {
        if (MathF.Abs(_speed) < SlowestGlide) return;
        float left = _speed * MathF.Exp(-Friction * World.Current.Clock.RealStep);
        ScrollBy((_speed - left) / Friction);
        _speed = _value is 0 or 1 ? 0 : left;
    }

    void ScrollBy(float units)
    {
        _value = Way > 0 ? Math.Clamp(_value + units / Way, 0, 1) : 0;
        Place();
    }

    void Place()
    {
        Content.LocalPosition = Content.LocalPosition with { Y = _top + Offset };
        Bar?.Show(ContentLength > VisibleLength ? VisibleLength / ContentLength : 1, _value);
    }
}
