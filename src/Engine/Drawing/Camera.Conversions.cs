namespace Figwick.Engine;

/// <summary>
/// Screen points are pixels of the picture without its letterbox, viewport points go from 0 to 1; both begin at the bottom
/// left, and their z is the distance from the camera along its view.
/// </summary>
public sealed partial class Camera
{
    internal const int FrustumPlanes = 6;

    public Vector3 WorldToViewport(Vector3 point)
    {
        Vector3 seen = Vector3.Transform(point - Object.Position, Quaternion.Conjugate(Object.Rotation));
        Vector2 half = HalfSizeAt(seen.Z);
        return new(0.5f + seen.X / half.X / 2, 0.5f + seen.Y / half.Y / 2, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        Vector2 half = HalfSizeAt(point.Z);
        var seen = new Vector3((point.X * 2 - 1) * half.X, (point.Y * 2 - 1) * half.Y, point.Z);
        return Object.Position + Vector3.Transform(seen, Object.Rotation);
    }

    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));
    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    public Vector3 ViewportToScreen(Vector3 point)
    {
        Rect pixels = Pixels;
        return new(pixels.X + point.X * pixels.Width, pixels.Y + point.Y * pixels.Height, point.Z);
    }

    Vector3 ScreenToViewport(Vector3 point)
    {
        Rect pixels = Pixels;
        return new((point.X - pixels.X) / pixels.Width, (point.Y - pixels.Y) / pixels.Height, point.Z);
    }

    /// <summary>The ray from the camera through a pixel. It begins at the distance from which the camera sees things.</summary>
    public Ray ScreenRay(Vector2 pixel)
    {
        Vector3 start = ScreenToWorld(new(pixel, Near));
        Vector3 direction = Orthographic || FitsInterface ? Object.Forward : start - Object.Position;
        return new(start, Vector3.Normalize(direction));
    }

    /// <summary>Whether any of the box may lie in the view; others may still cover it.</summary>
    public bool Sees(in Bounds box)
    {
        Span<Vector4> planes = stackalloc Vector4[FrustumPlanes];
        FindFrustum(planes);
        return MayHold(planes, box);
    }

    /// <summary>Moves so that the whole box just fits into its view; it doesn't turn.</summary>
    public void Frame(in Bounds box)
    {
        (Vector3 a, Vector3 b) = (box.Min, box.Max);
        Frame([
            a, new(b.X, a.Y, a.Z), new(a.X, b.Y, a.Z), new(a.X, a.Y, b.Z),
            b, new(a.X, b.Y, b.Z), new(b.X, a.Y, b.Z), new(b.X, b.Y, a.Z)]);
    }

    internal void Frame(IReadOnlyList<Vector3> points)
    {
        Quaternion toView = Quaternion.Conjugate(Object.Rotation);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector3 point in points)
        {
            Vector3 seen = Vector3.Transform(point, toView);
            (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
        }
        Vector3 center = (min + max) / 2;
        Vector2 slope = HalfSizeAt(1);
        float away = 0;
        foreach (Vector3 point in points)
        {
            Vector3 side = Vector3.Transform(point, toView) - center;
            away = MathF.Max(away, MathF.Max(MathF.Abs(side.X) / slope.X, MathF.Abs(side.Y) / slope.Y) - side.Z);
        }
        Object.Position = Vector3.Transform(center - new Vector3(0, 0, away), Object.Rotation);
    }

    /// <summary>The part of the picture that it fills, in pixels.</summary>
    internal Rect Pixels
    {
        get
        {
            Vector2 picture = PhotographSize ?? new(Screen.Width, Screen.Height);
            return new(Viewport.X * picture.X, Viewport.Y * picture.Y, Viewport.Width * picture.X, Viewport.Height * picture.Y);
        }
    }

    /// <summary>In pixels. The width of outlines is a fixed part of it.</summary>
    internal float OutlineHeight { get => field > 0 ? field : Screen.Height; set; }

    /// <summary>In pixels, for a camera that draws into a picture of its own.</summary>
    internal Vector2? PhotographSize { get; init; }

    /// <summary>The part of its <see cref="Pixels"/> that its cuts leave, as an upright rectangle.</summary>
    internal Rect KeptPixels
    {
        get
        {
            Rect kept = Pixels;
            foreach (PictureCut cut in Cuts) kept = cut.Trim(kept);
            return kept;
        }
    }

    /// <summary>Whether a pixel of the picture is this camera's.</summary>
    public bool DrawsAt(Vector2 pixel)
    {
        foreach (PictureCut cut in Cuts)
            if (Vector2.Dot(pixel - cut.Line.Point, cut.Line.Kept) < 0) return false;
        return Pixels.Contains(pixel);
    }

    internal Matrix4x4 ViewProjection => View * Projection;

    internal Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Object.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Object.Rotation));

    /// <summary>Left-handed, with depths from -1 to 1 as the graphics card wants them.</summary>
    internal Matrix4x4 Projection
    {
        get
        {
            float depth = Far - Near;
            if (Orthographic || FitsInterface)
            {
                Vector2 half = HalfSizeAt(1);
                return new(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1);
            }
            Vector2 slope = HalfSizeAt(1);
            return new(1 / slope.X, 0, 0, 0, 0, 1 / slope.Y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>Half the width and height of what it sees at a distance.</summary>
    internal Vector2 HalfSizeAt(float distance)
    {
        float height;
        if (FitsInterface) height = Screen.InterfaceHeight * Viewport.Height / 2;
        else if (Orthographic) height = OrthographicSize;
        // A point in the very plane of the eye would be infinitely far out.
        else height = MathF.Tan(FieldOfView / 2 * Maths.ToRadians) * (distance == 0 ? 1e-6f : distance);
        height /= Zoom;
        Rect pixels = Pixels;
        return new(height * pixels.Width / pixels.Height, height);
    }

    /// <summary>
    /// The planes of its view frustum, and then those of its cuts as far as there is room. A point (x, y, z, 1) is inside while its
    /// product with each is positive.
    /// </summary>
    internal void FindFrustum(Span<Vector4> planes)
    {
        Matrix4x4 m = ViewProjection;
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42), z = new(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        planes[0] = w + x;
        planes[1] = w - x;
        planes[2] = w + y;
        planes[3] = w - y;
        planes[4] = w + z;
        planes[5] = w - z;
        for (int i = FrustumPlanes; i < planes.Length; i++)
        {
            (Vector2 point, Vector2 kept) = Cuts[i - FrustumPlanes].Line;
            Rect pixels = Pixels;
            planes[i] = (x * kept.X * pixels.Width + y * kept.Y * pixels.Height) / 2 + w * Vector2.Dot(pixels.Center - point, kept);
        }
    }

    /// <summary>Whether the whole box lies within these planes: only the corner farthest outside matters.</summary>
    internal static bool Holds(ReadOnlySpan<Vector4> planes, in Bounds box)
    {
        foreach (Vector4 plane in planes)
        {
            Vector3 toInside = plane.AsVector3();
            if (Vector3.Dot(Vector3.Min(toInside * box.Min, toInside * box.Max), Vector3.One) + plane.W <= 0) return false;
        }
        return true;
    }

    /// <summary>False only when the whole box lies outside one of these planes: only the corner farthest inside matters.</summary>
    internal static bool MayHold(ReadOnlySpan<Vector4> planes, in Bounds box)
    {
        foreach (Vector4 plane in planes)
        {
            Vector3 toInside = plane.AsVector3();
            if (Vector3.Dot(Vector3.Max(toInside * box.Min, toInside * box.Max), Vector3.One) + plane.W < 0) return false;
        }
        return true;
    }
}
