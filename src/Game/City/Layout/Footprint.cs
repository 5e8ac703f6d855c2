namespace Figwick.City;

/// <summary>The ground that a piece of the kit takes: a town's lots keep clear of it. A house's collider serves as one.</summary>
public sealed class Footprint : Component
{
    /// <summary>Width and depth.</summary>
    public Vector2 size = Vector2.One;

    /// <summary>In the object's own units.</summary>
    public static Vector2? SizeOf(SceneObject piece) =>
        piece.GetComponent<Footprint>()?.size ?? (piece.GetComponent<SolidCollider>() is { } box ? new(box.Size.X, box.Size.Z) : null);

    /// <summary>In units of the plan, for something that stands in its scene.</summary>
    public static Vector2? SizeOnPlan(SceneObject piece) => SizeOf(piece) * MathF.Abs(piece.Scale.X) / Town.Unit;
}
