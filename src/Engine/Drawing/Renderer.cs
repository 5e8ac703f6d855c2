namespace Figwick.Engine;

/// <summary>
/// What a camera can draw. Cameras order renderers by <see cref="SortingLayer"/>, then <see cref="SortingOrder"/>, then the
/// nearer on top. Solid ones (models) write depth and need no order among themselves, but a ground is cheaper when it comes last.
/// </summary>
public abstract class Renderer : Component
{
    const int FramesOfRest = 60;

    int _sameFrames;

    /// <summary>Drawn or not, apart from its object's activity.</summary>
    public bool Visible { get; set; } = true;
    public SortingLayer SortingLayer { get; set; }
    public int SortingOrder { get; set; }

    /// <summary>In the world; right as soon as what it shows has been set.</summary>
    public abstract Bounds Bounds { get; }
    /// <summary>In its object's own space. Colliders without a size have these.</summary>
    internal virtual Bounds LocalBounds => Bounds.Transformed(Object.FromWorld);

    /// <summary>Writes depth, and is drawn before everything that may be see-through.</summary>
    internal virtual bool IsSolid => false;

    /// <summary>Frustum culling: false only when it surely lies outside these planes. It pays for what stands about in thousands.</summary>
    internal virtual bool MayShow(ReadOnlySpan<Vector4> planes) => true;

    /// <summary>A hash of all that its picture depends on, apart from the camera; 0 for what never counts as resting.</summary>
    internal virtual int Look => 0;

    /// <summary>The <see cref="Look"/> that the last <see cref="HasRested"/> has found. Reading it doesn't work it out again.</summary>
    internal int LastLook { get; private set; }
    /// <summary>What the last <see cref="HasRested"/> has returned.</summary>
    internal bool IsResting => _sameFrames > FramesOfRest;

    /// <summary>
    /// Whether the renderer has looked the same for a while. It must be asked in each frame. A new renderer counts as resting until its
    /// look changes for the first time.
    /// </summary>
    internal bool HasRested()
    {
        int look = Look;
        if (look == 0) _sameFrames = 0;
        else if (LastLook == 0) _sameFrames = FramesOfRest + 1;
        else _sameFrames = look == LastLook ? _sameFrames + 1 : 0;
        LastLook = look;
        return IsResting;
    }

    internal abstract void Draw(Painter painter);

    protected internal override void OnCreated() => World.Current.Renderers.Add(this);
}

/// <summary>Later ones lie on top of earlier ones, whatever their depth.</summary>
public enum SortingLayer { Background = -1, Default, Foreground, Overlay }
