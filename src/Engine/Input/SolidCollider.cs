namespace Figwick.Engine;

/// <summary>A box that turns with its object, for things that stand in the 3D world.</summary>
public sealed class SolidCollider : Collider
{
    public Vector3 Size { get; set; }
    /// <summary>Moves its middle away from its object's position.</summary>
    public Vector3 Offset { get; set; }

    internal override Vector3 Center => Vector3.Transform(Box.Center, Object.ToWorld);

    internal Bounds WorldBounds => Box.Transformed(Object.ToWorld);

    /// <summary>Along its own axes, in the world's units.</summary>
    internal Vector3 WorldSize => Vector3.Abs((Box.Max - Box.Min) * Object.Scale);

    Bounds Box
    {
        get
        {
            if (Size != Vector3.Zero) return Bounds.Around(Offset, Size);
            Bounds shown = ShownBounds;
            return new(shown.Min + Offset, shown.Max + Offset);
        }
    }

    internal override bool IsHit(in Ray ray, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        Bounds box = Box;
        if (PassesFar(box, ray)) return false;
        if (!Matrix4x4.Invert(Object.ToWorld, out Matrix4x4 toLocal)) return false;
        Vector3 origin = Vector3.Transform(ray.Origin, toLocal);
        Vector3 direction = Vector3.TransformNormal(ray.Direction, toLocal);
        if (!box.IsEnteredBy(new(origin, direction), out distance, out int side)) return false;

        Vector3 local = default;
        local[side] = -MathF.Sign(direction[side]);
        normal = Vector3.Normalize(Vector3.TransformNormal(local, Matrix4x4.Transpose(toLocal)));
        return true;
    }

    /// <summary>Most rays miss most colliders, and a ball around the box tells it sooner than the box itself.</summary>
    bool PassesFar(in Bounds box, in Ray ray)
    {
        ref readonly Matrix4x4 toWorld = ref Object.ToWorld;
        float scale = toWorld.X.AsVector3().LengthSquared() + toWorld.Y.AsVector3().LengthSquared() + toWorld.Z.AsVector3().LengthSquared();
        float reach = (box.Size / 2).LengthSquared() * scale;
        Vector3 toCenter = Vector3.Transform(box.Center, toWorld) - ray.Origin;
        return Vector3.Cross(toCenter, ray.Direction).LengthSquared() > reach * ray.Direction.LengthSquared();
    }
}
