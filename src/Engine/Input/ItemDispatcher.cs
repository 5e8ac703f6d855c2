namespace Figwick.Engine;

/// <summary>Finds the interface item under the pointer and tells it what happens to it, before any step of the frame.</summary>
sealed class ItemDispatcher(World world)
{
    /// <summary>The item that was pressed and its parents, without those that have been let go since.</summary>
    readonly List<InterfaceItem> _pressed = [];
    InterfaceItem? _target;
    bool _isOverTarget;
    /// <summary>The latest click that may have brought something new: on which item, where, and how long ago.</summary>
    (InterfaceItem? On, Vector2 At, float Age) _answered = (null, default, Pointer.DoubleClickTime);

    internal InterfaceItem? Pressed => _pressed.Find(item => item);

    internal Collider? PressedOn { get; private set; }

    /// <summary>The latest press was on a window that <see cref="KeepsPresses"/>.</summary>
    internal bool IsPressKept { get; private set; }

    /// <summary>The latest press was the second half of a double click, and no item was told of it.</summary>
    internal bool WasRefused { get; private set; }

    internal bool IsPressed(InterfaceItem item) => _pressed.Contains(item);

    internal void Dispatch()
    {
        InputState input = world.Input;
        // A slow frame counts only as a short time. It may be loading what the first click has opened, while the player clicks a second
        // time.
        _answered.Age += world.Clock.RealStep;
        // A destroyed collider is forgotten, or it would keep its scene in memory while the next one loads. But the release must still know
        // it.
        if (!PressedOn && !input.Held && !input.Released) PressedOn = null;
        if (!_answered.On) _answered.On = null;
        if (input.Pressed) Press(input.Position);
        else if (_pressed.Count > 0) Follow(input);
    }

    /// <summary>
    /// The game reacts to this frame's press, wherever it was. So the second half of a double click is refused, even by the item that was
    /// pressed.
    /// </summary>
    internal void NoteAnswer() => _answered = (null, world.Input.Position, 0);

    /// <summary>
    /// Whether a press is the second half of a double click and should do nothing. Many players double-click out of habit. Their second
    /// click must not press what the first one has just brought below the pointer, nor, on some buttons, undo the first.
    /// </summary>
    internal bool Refuses(Collider? surface, Vector2 pixel)
    {
        if (_answered.Age >= Pointer.DoubleClickTime) return false;
        InterfaceItem? item = ItemOf(surface);
        if (item && item == _answered.On) return item.QuickClicks == QuickClicks.First;
        return item?.QuickClicks != QuickClicks.All && !Gesture.AreApart(_answered.At, pixel);
    }

    internal void LetGo(InterfaceItem item)
    {
        if (_pressed.Remove(item)) item.RaiseReleased();
    }

    /// <summary>
    /// The last camera drawn that sees a collider at this pixel decides, and in it the nearest one; of equally near ones the
    /// newest, which is drawn on top.
    /// </summary>
    internal static Collider? Topmost(Vector2 pixel)
    {
        ReadOnlySpan<Camera> cameras = Camera.All;
        for (int i = cameras.Length - 1; i >= 0; i--)
            if (cameras[i].DrawsAt(pixel) && Nearest(cameras[i], pixel) is { } found) return found;
        return null;
    }

    internal static bool IsInReach(Collider surface)
    {
        foreach (Camera camera in Camera.All)
        {
            if (!camera.Mask.Has(surface.Object.Layer)) continue;
            Vector3 seen = camera.WorldToScreen(surface.Center);
            if (Topmost(new(seen.X, seen.Y))?.Object == surface.Object) return true;
        }
        return false;
    }

    static Collider? Nearest(Camera camera, Vector2 pixel)
    {
        Ray ray = camera.ScreenRay(pixel);
        LiveList<Collider> all = World.Current.Colliders;
        Collider? nearest = null;
        float shortest = camera.Far - camera.Near;
        for (int i = 0; i < all.Count; i++)
            if (camera.Mask.Has(all[i].Object.Layer) && all[i] is { IsActiveAndEnabled: true, IsSeeThrough: false }
                && (!camera.OnlyItemsTakeTaps || all[i].GetComponent<InterfaceItem>() is { Enabled: true })
                && all[i].IsHit(ray, out float distance, out _) && (distance <= shortest || all[i].isOnTop)
                && ScrollArea.Holding(all[i].Object)?.Shows(ray) != false)
                (nearest, shortest) = (all[i], all[i].isOnTop ? 0 : distance);
        return nearest;
    }

    static InterfaceItem? ItemOf(Collider? collider) =>
        collider?.GetComponent<InterfaceItem>() is { IsActiveAndEnabled: true } item ? item : null;

    void Press(Vector2 pixel)
    {
        PressedOn = Topmost(pixel);
        WasRefused = Refuses(PressedOn, pixel);
        // The first half of a double click may have closed the window. The second half was meant for the window too.
        IsPressKept = PressedOn?.Object.GetComponentAbove<KeepsPresses>() is not null || IsPressKept && WasRefused;
        _target = WasRefused ? null : ItemOf(PressedOn);
        _isOverTarget = true;
        for (InterfaceItem? item = _target; item && item.IsActiveAndEnabled && !_pressed.Contains(item); item = item.ParentItem)
            _pressed.Add(item);
        if (_pressed.Exists(static item => item.IsListenedTo)) _answered = (_target, pixel, 0);
        // A handler may let go of its item at once; the parents are pressed all the same.
        foreach (InterfaceItem item in _pressed.ToArray()) item.RaisePressed();
    }

    void Follow(InputState input)
    {
        bool isOver = _target && ItemOf(Topmost(input.Position)) == _target;
        bool hasLeft = _isOverTarget && !isOver;
        _isOverTarget = isOver;
        // A drag is no click, so the next press is never taken for its second half: a player may flick away one thing after the other from
        // the same spot.
        if (Gesture.AreApart(input.PressedAt, input.Position)) _answered.Age = Pointer.DoubleClickTime;
        if (hasLeft && IsPressed(_target!) && _target!.IsActiveAndEnabled) _target.RaiseLeft();
        if (input.Released) Release(isOver && !input.Cancelled);
    }

    void Release(bool isOver)
    {
        bool mayClick = isOver && IsPressed(_target!);
        InterfaceItem[] released = [.. _pressed];
        _pressed.Clear();
        foreach (InterfaceItem item in released)
            if (item) item.RaiseReleased();
        if (mayClick && _target!.IsActiveAndEnabled) _target.RaiseClicked();
        _target = null;
    }
}
