namespace Figwick.Engine;

/// <summary>
/// An opaque rectangle of its object's x-y plane, inside of something that often stands before others. A camera that it is given to
/// leaves out whatever lies wholly behind it.
/// </summary>
public sealed class Cover : Component
{
    internal const int Sides = 5;

    public Vector2 Size { get; init; }
    /// <summary>Its middle, seen from the object.</summary>
    public Vector3 At { get; init; }

    internal Bounds Bounds => Bounds.Around(At, new(Size, 0)).Transformed(Object.ToWorld);

    /// <summary>What bounds its shadow, if the eye were a lamp; as <see cref="Camera.FindSides"/> does for a view.</summary>
    /// <param name="eye">A place, or for parallel views a direction with 0 as its last part.</param>
    internal void FindSides(Vector4 eye, Span<Vector4> sides)
    {
        Vector3 right = new(Size.X / 2, 0, 0), up = new(0, Size.Y / 2, 0);
        Span<Vector3> corners = [At - right - up, At + right - up, At + right + up, At - right + up];
        foreach (ref Vector3 corner in corners) corner = Vector3.Transform(corner, Object.ToWorld);
        Vector3 middle = (corners[0] + corners[2]) / 2, toEye = ToEye(middle);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector3 corner = corners[i];
            sides[i] = Side(corner, Vector3.Cross(ToEye(corner), corners[(i + 1) % corners.Length] - corner), middle - corner);
        }
        sides[^1] = Side(middle, Vector3.Cross(corners[1] - corners[0], corners[2] - corners[1]), -toEye);

        Vector3 ToEye(Vector3 place) => eye.AsVector3() - place * eye.W;

        static Vector4 Side(Vector3 through, Vector3 normal, Vector3 inwards)
        {
            if (Vector3.Dot(normal, inwards) < 0) normal = -normal;
            return new(normal, -Vector3.Dot(normal, through));
        }
    }
}
