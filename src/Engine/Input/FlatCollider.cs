namespace Figwick.Engine;

/// <summary>A rectangle in its object's x-y plane: the usual shape of what is tapped.</summary>
public sealed class FlatCollider : Collider
{
    public Vector2 Size { get; set; }
    /// <summary>Moves it away from its object's position.</summary>
    public Vector2 Offset { get; set; }

    internal override Vector3 Center => Vector3.Transform(new(Area.Center, 0), Object.ToWorld);

    internal Rect Area
    {
        get
        {
            if (Size != Vector2.Zero) return Rect.Around(Offset, Size);
            Bounds shown = ShownBounds;
            return new(shown.Min.X + Offset.X, shown.Min.Y + Offset.Y, shown.Size.X, shown.Size.Y);
        }
    }

    /// <summary>Whether it lies at a point of the world's x-y plane, however deep.</summary>
    public bool Covers(Vector2 point)
    {
        ref readonly Matrix4x4 place = ref Object.ToWorld;
        var x = new Vector2(place.M11, place.M12);
        var y = new Vector2(place.M21, place.M22);
        Vector2 way = point - new Vector2(place.M41, place.M42);
        float size = Cross(x, y);
        return size != 0 && Contains(new(Cross(way, y) / size, Cross(x, way) / size));

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }

    // This works with the plane's two axes and without an inverse matrix, so that a button can be tapped even while it is squeezed to no
    // depth.
    internal override bool IsHit(in Ray ray, out float distance, out Vector3 normal)
    {
        ref readonly Matrix4x4 place = ref Object.ToWorld;
        var x = new Vector3(place.M11, place.M12, place.M13);
        var y = new Vector3(place.M21, place.M22, place.M23);
        normal = Vector3.Cross(x, y);
        float slope = Vector3.Dot(normal, ray.Direction);
        distance = slope == 0 ? -1 : Vector3.Dot(normal, place.Translation - ray.Origin) / slope;
        if (distance < 0) return false;

        Vector3 way = ray.At(distance) - place.Translation;
        float size = normal.LengthSquared();
        var local = new Vector2(Vector3.Dot(Vector3.Cross(way, y), normal) / size, Vector3.Dot(Vector3.Cross(x, way), normal) / size);
        normal = Vector3.Normalize(slope > 0 ? -normal : normal);
        return Contains(local);
    }

    bool Contains(Vector2 local)
    {
        Rect area = Area;
        return area.Width > 0 && area.Contains(local);
    }
}
