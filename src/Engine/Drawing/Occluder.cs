namespace Figwick.Engine;

/// <summary>
/// An opaque rectangle in its object's x-y plane, inside a thing that often hides others. A camera that has it among its
/// <see cref="Camera.Occluders"/> doesn't draw what lies wholly behind it.
/// </summary>
public sealed class Occluder : Component
{
    internal const int Planes = 5;

    public Vector2 Size { get; init; }
    /// <summary>Its middle, seen from the object.</summary>
    public Vector3 At { get; init; }

    internal Bounds Bounds => Bounds.Around(At, new(Size, 0)).Transformed(Object.ToWorld);

    /// <summary>
    /// The planes round all that it hides: the shadow that it would throw if the eye were a lamp. <see cref="Camera.Holds"/> takes them.
    /// </summary>
    /// <param name="eye">A place, or for parallel views a direction with 0 as its last part.</param>
    internal void FindPlanes(Vector4 eye, Span<Vector4> planes)
    {
        Vector3 right = new(Size.X / 2, 0, 0), up = new(0, Size.Y / 2, 0);
        Span<Vector3> corners = [At - right - up, At + right - up, At + right + up, At - right + up];
        foreach (ref Vector3 corner in corners) corner = Vector3.Transform(corner, Object.ToWorld);
        Vector3 middle = (corners[0] + corners[2]) / 2, toEye = ToEye(middle);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector3 corner = corners[i];
            planes[i] = Through(corner, Vector3.Cross(ToEye(corner), corners[(i + 1) % corners.Length] - corner), middle - corner);
        }
        planes[^1] = Through(middle, Vector3.Cross(corners[1] - corners[0], corners[2] - corners[1]), -toEye);

        Vector3 ToEye(Vector3 place) => eye.AsVector3() - place * eye.W;

        static Vector4 Through(Vector3 point, Vector3 normal, Vector3 inwards)
        {
            if (Vector3.Dot(normal, inwards) < 0) normal = -normal;
            return new(normal, -Vector3.Dot(normal, point));
        }
    }
}
