namespace Figwick.Engine;

// Points are interface units from the middle of the picture, as content places things; names are those of objects with a
// collider, if needed with a few of their parents: "PopUP_Window/Confirm".
public partial class GameDriver
{
    const float TapTime = 0.1f;
    const float DragTime = 0.2f;

    public void Tap(Vector2 point)
    {
        Press(point);
        Run(TapTime);
        Release();
    }

    public void Tap(string name) => Tap(Find(name));

    public void DoubleTap(Vector2 point)
    {
        Tap(point);
        Run(TapTime);
        Tap(point);
    }

    /// <summary>Where the main camera shows a place of the world.</summary>
    public Vector2 PointOf(Vector3 place)
    {
        World.Activate();
        return ToPoint(Camera.Main!.WorldToScreen(place).AsVector2());
    }

    /// <summary>Where it is seen; none when no camera shows it.</summary>
    public Vector2? PlaceOf(SceneObject shown)
    {
        World.Activate();
        return PixelOf(shown.Layer, shown.Position) is { } pixel ? ToPoint(pixel) : null;
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Press(from);
        MoveTo(to);
        Release();
    }

    public void Drag(Vector2 from, Vector2 to, Key holding)
    {
        World.Input.PressKey(holding);
        Drag(from, to);
        World.Input.ReleaseKey(holding);
    }

    public void Drag(string from, string to) => Drag(Find(from), Find(to));

    /// <summary>Presses, and plays the frame in which the game sees it.</summary>
    public void Press(Vector2 point)
    {
        MovePointer(ToPixel(point));
        PressPointer();
        Step();
    }

    public void Press(string name) => Press(Find(name));

    /// <summary>Glides there from where the pointer is.</summary>
    public void MoveTo(Vector2 point, float seconds = DragTime)
    {
        Vector2 start = World.Input.Position, end = ToPixel(point);
        int frames = Math.Max(1, (int)MathF.Round(seconds / (float)FrameTime));
        for (int i = 1; i <= frames; i++)
        {
            MovePointer(Vector2.Lerp(start, end, i / (float)frames));
            Step();
        }
    }

    public void MoveTo(string name, float seconds = DragTime) => MoveTo(Find(name), seconds);

    public void Release()
    {
        ReleasePointer();
        Step();
    }

    public void PressKey(Key key)
    {
        World.Input.PressKey(key);
        Step();
        World.Input.ReleaseKey(key);
    }

    public void PressKey(Key key, Key holding)
    {
        World.Input.PressKey(holding);
        PressKey(key);
        World.Input.ReleaseKey(holding);
    }

    /// <summary>Upwards positive.</summary>
    public void TurnWheel(float notches)
    {
        World.Input.TurnWheel(notches);
        Step();
    }

    /// <summary>A quick roll, a notch a frame, and the rest after it that ends the pinch. Upwards positive.</summary>
    public void RollWheel(int notches)
    {
        for (int i = 0; i < Math.Abs(notches); i++) TurnWheel(Math.Sign(notches));
        Run(PinchGesture.RestTime);
        Step();
    }

    /// <summary>Puts two fingers on the screen, or moves those that are there.</summary>
    public void PutFingers(Vector2 first, Vector2 second)
    {
        World.Input.PutFinger(1, ToPixel(first));
        World.Input.PutFinger(2, ToPixel(second));
        Step();
    }

    public void LiftFingers()
    {
        World.Input.LiftFingers();
        Step();
    }

    public void Type(string text)
    {
        World.Input.Type(text);
        Step();
    }

    /// <summary>To a pixel of the picture, from its bottom left.</summary>
    protected virtual void MovePointer(Vector2 pixel) => World.Input.MovePointer(pixel);
    protected virtual void PressPointer() => World.Input.PressPointer();
    protected virtual void ReleasePointer() => World.Input.ReleasePointer();

    /// <summary>Where a player would press it; fails when it isn't there, or when something else covers it.</summary>
    public Vector2 Find(string name)
    {
        World.Activate();
        List<Collider> named = [];
        for (int i = 0; i < World.Colliders.Count; i++)
            if (World.Colliders[i].IsActiveAndEnabled && HasName(World.Colliders[i].Object, name)) named.Add(World.Colliders[i]);
        if (named.Count == 0) throw Failure($"There is nothing to press that is called \"{name}\"");

        List<(SceneObject Target, Vector2 Pixel)> reached = [];
        foreach (Collider collider in named)
            if (CoverOf(collider, out Vector2 pixel) is null) reached.Add((collider.Object, pixel));
        // An object may have several colliders, but only one picture.
        if (reached.DistinctBy(static one => one.Target).Count() == 1) return ToPoint(reached[0].Pixel);
        throw Failure(reached.Count > 1
            ? $"\"{name}\" may mean {string.Join(" or ", reached.Select(one => one.Target.Path))}"
            : $"\"{named[0].Object.Path}\" can't be pressed: {CoverOf(named[0], out _)}");
    }

    /// <summary>All that a player could press now by its middle, and where that is.</summary>
    public List<(SceneObject Target, Vector2 Point)> FindAll()
    {
        World.Activate();
        List<(SceneObject, Vector2)> found = [];
        for (int i = 0; i < World.Colliders.Count; i++)
            if (World.Colliders[i] is { IsActiveAndEnabled: true } collider && CoverOf(collider, out Vector2 pixel) is null)
                found.Add((collider.Object, ToPoint(pixel)));
        return [.. found.DistinctBy(static one => one.Item1)];
    }

    static bool HasName(SceneObject o, string name) => o.Path == name || o.Path.EndsWith('/' + name, StringComparison.Ordinal);

    /// <summary>
    /// Why a tap wouldn't reach the collider, or none if it would. The tap is on the middle of the object's picture, or else of the
    /// collider.
    /// </summary>
    static string? CoverOf(Collider collider, out Vector2 middle)
    {
        middle = default;
        if (PixelOf(collider.Object.Layer, collider.Center) is not { } center) return "no camera sees it";
        middle = MiddleOfPicture(collider.Object) ?? center;
        Collider? top = ItemDispatcher.Topmost(middle);
        if (top is null) return "nothing answers where it is seen";
        if (top.Object != collider.Object) return $"\"{top.Object.Path}\" covers it";
        return World.Current.Items.Refuses(top, middle) ? "it is too soon after the last click" : null;
    }

    static Vector2? PixelOf(Layer layer, Vector3 place)
    {
        ReadOnlySpan<Camera> cameras = Camera.All;
        for (int i = cameras.Length - 1; i >= 0; i--)
        {
            if (!cameras[i].Mask.Has(layer)) continue;
            Vector3 pixel = cameras[i].WorldToScreen(place);
            var point = new Vector2(pixel.X, pixel.Y);
            if (pixel.Z > 0 && cameras[i].DrawsAt(point)) return point;
        }
        return null;
    }

    Vector2 Middle => new Vector2(World.Screen.Width, World.Screen.Height) / 2;
    float UnitSize => World.Screen.Width / Screen.InterfaceWidth;

    Vector2 ToPixel(Vector2 point) => Middle + point * UnitSize;
    Vector2 ToPoint(Vector2 pixel) => (pixel - Middle) / UnitSize;
}
