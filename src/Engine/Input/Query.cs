namespace Figwick.Engine;

public readonly record struct RayHit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal)
{
    public SceneObject Object => Collider.Object;
}

/// <summary>
/// What lies where: raycasts and the like. Queries see what has moved earlier in the frame, and never find what is inactive, disabled or
/// destroyed. They pay no heed to interface items.
/// </summary>
public static class Query
{
    /// <summary>The first solid collider on the ray's way.</summary>
    public static RayHit? FirstHit(Ray ray, float longest = float.PositiveInfinity, LayerMask? layers = null)
    {
        RayHit first = default;
        return Hits(ray, new(ref first), longest, layers) > 0 ? first : null;
    }

    /// <summary>All solid colliders on the ray's way, the nearest first.</summary>
    public static List<RayHit> AllHits(Ray ray, float longest = float.PositiveInfinity)
    {
        var hits = new RayHit[World.Current.Colliders.Count];
        return [.. hits.AsSpan(0, Hits(ray, hits, longest, layers: null))];
    }

    /// <summary>The nearest solid colliders on the ray's way, as many as there is room for. Tells how many; allocates nothing.</summary>
    public static int Hits(Ray ray, Span<RayHit> hits, float longest, LayerMask? layers)
    {
        ray = ray with { Direction = Vector3.Normalize(ray.Direction) };
        LiveList<Collider> all = World.Current.Colliders;
        int count = 0;
        for (int i = 0; i < all.Count; i++)
        {
            if (all[i] is not SolidCollider solid || !IsMeant(solid, layers)) continue;
            if (!solid.IsHit(ray, out float distance, out Vector3 normal) || distance > longest) continue;
            int place = count;
            while (place > 0 && hits[place - 1].Distance > distance) place--;
            if (place == hits.Length) continue;
            count = Math.Min(count + 1, hits.Length);
            hits[place..(count - 1)].CopyTo(hits[(place + 1)..]);
            hits[place] = new(solid, distance, ray.At(distance), normal);
        }
        return count;
    }

    /// <summary>
    /// The solid colliders that reach into a box, as many as there is room for; a turned one counts by the upright box around it.
    /// Tells how many; allocates nothing.
    /// </summary>
    public static int Overlaps(in Bounds box, Span<Collider> found, LayerMask layers)
    {
        LiveList<Collider> all = World.Current.Colliders;
        int count = 0;
        for (int i = 0; i < all.Count && count < found.Length; i++)
            if (all[i] is SolidCollider solid && IsMeant(solid, layers) && solid.WorldBounds.Touches(box)) found[count++] = solid;
        return count;
    }

    /// <summary>All flat colliders at a point of the world's x-y plane, the one in front first.</summary>
    public static List<FlatCollider> FlatAt(Vector2 point)
    {
        var found = new List<FlatCollider>();
        LiveList<Collider> all = World.Current.Colliders;
        for (int i = all.Count - 1; i >= 0; i--)
            if (all[i] is FlatCollider { IsActiveAndEnabled: true } flat && flat.Covers(point)) found.Add(flat);
        return [.. found.OrderBy(flat => flat.Object.Position.Z)];
    }

    static bool IsMeant(Collider collider, LayerMask? layers) =>
        collider.IsActiveAndEnabled && (layers is not { } mask || mask.Has(collider.Object.Layer));
}
