namespace Figwick.Engine;

/// <summary>What a camera does with the picture that the earlier ones have left, before it draws.</summary>
public enum Clearing
{
    /// <summary>Draws into the same space as the camera before it.</summary>
    Nothing,
    /// <summary>Draws on top of the picture.</summary>
    Depth,
    Color,
    Sky,
}

/// <summary>Shows the layers of its mask, from where its object stands and looks.</summary>
public sealed partial class Camera : Component
{
    static readonly WorldValue<Camera[]> _inOrder = new(() => []);

    /// <summary>One of the scene's cameras may be the main one.</summary>
    public bool IsMain { get; set; }
    /// <summary>Higher ones are drawn later, on top.</summary>
    public float Depth { get; set; }
    public LayerMask Mask { get; set; } = LayerMask.Everything;
    /// <summary>The part of the picture that it fills, from 0 to 1, origin at the bottom left.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    public bool Orthographic { get; set; }
    /// <summary>Degrees from the lower to the upper edge.</summary>
    public float FieldOfView { get; set; } = 38;
    /// <summary>Units from the middle to the upper edge.</summary>
    public float OrthographicSize { get; set; } = 5;
    /// <summary>An orthographic camera that is <see cref="Screen.InterfaceWidth"/> units wide in every window.</summary>
    public bool FitsInterface { get; set; }
    public float Zoom { get; set; } = 1;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>
    /// Things whose position is behind this plane aren't drawn, even if a part of them is before it. All zeros hide nothing.
    /// </summary>
    [NotContent]
    public Plane Threshold { get; set; }

    public Shade? Shade { get; set; }
    [NotContent]
    public List<Occluder> Occluders { get; } = [];

    public Clearing Clears { get; set; } = Clearing.Depth;
    /// <summary>The colour to clear with; a sky's upper colour.</summary>
    public Color Background { get; set; } = new(0.5f, 0.89f, 1);
    public Color SkyBottom { get; set; } = new(0.84f, 0.98f, 1);
    /// <summary>Where a sky's sunbeams come from, in the viewport.</summary>
    public Vector2 Sun { get; set; } = new(0.5f, 0.4f);

    /// <summary>Colliders without an item let taps through: the box of a house is larger than what is seen of it.</summary>
    public bool OnlyItemsTakeTaps { get; set; }

    /// <summary>Flat things are ordered by their distance from the eye, instead of that along the view.</summary>
    public bool SortsFromEye { get; set; }

    /// <summary>How wide outlines are; those of figures have 1.</summary>
    public float InkWidth { get; set; } = 1;
    /// <summary>How far outlines lie behind their bodies. Below 0 there is a line where a house meets the ground too.</summary>
    public float InkDepth { get; set; } = 0.03f;
    /// <summary>Below 1, models take simpler meshes sooner: for a view that takes in many of them, or a picture that is shrunk.</summary>
    public float Detail { get; set; } = 1;

    /// <summary>
    /// Keeps a picture of all that stands still, and doesn't draw it again in each frame. That helps a view from afar, which takes long to
    /// draw, where there is no graphics card. The soft outlines of still things look a little ragged where something moves behind them.
    /// </summary>
    [NotContent]
    public bool KeepsWhatRests { get; set; }

    internal List<PictureCut> Cuts { get; } = [];

    /// <summary>All that are switched on, in the order in which they are drawn.</summary>
    public static ReadOnlySpan<Camera> All => InOrder(World.Current.Cameras);

    public static Camera? Main
    {
        get
        {
            foreach (Camera camera in All)
                if (camera.IsMain) return camera;
            return null;
        }
    }

    /// <summary>Takes over what another camera shows, and how; the place stays its own.</summary>
    public void CopySettings(Camera other)
    {
        Depth = other.Depth;
        Mask = other.Mask;
        Viewport = other.Viewport;
        Orthographic = other.Orthographic;
        OrthographicSize = other.OrthographicSize;
        FitsInterface = other.FitsInterface;
        FieldOfView = other.FieldOfView;
        Zoom = other.Zoom;
        Near = other.Near;
        Far = other.Far;
        SortsFromEye = other.SortsFromEye;
        InkWidth = other.InkWidth;
        InkDepth = other.InkDepth;
        Detail = other.Detail;
        Clears = other.Clears;
        Background = other.Background;
        SkyBottom = other.SkyBottom;
        Sun = other.Sun;
    }

    protected internal override void OnCreated() => World.Current.Cameras.Add(this);

    // There are only a few, and they hardly ever change: a new array is made when the old one no longer tells the truth.
    static Camera[] InOrder(LiveList<Camera> cameras)
    {
        Camera[] known = _inOrder.Value;
        int count = 0;
        bool isTrue = true;
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i].IsActiveAndEnabled)
            {
                count++;
                isTrue &= Array.IndexOf(known, cameras[i]) >= 0;
            }
        for (int i = 1; i < known.Length; i++) isTrue &= known[i - 1].Depth <= known[i].Depth;
        if (isTrue && count == known.Length) return known;

        var active = new List<Camera>();
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i].IsActiveAndEnabled) active.Add(cameras[i]);
        return _inOrder.Value = [.. active.OrderBy(camera => camera.Depth)];
    }
}
