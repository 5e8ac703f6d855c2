namespace Figwick.Engine;

/// <summary>A ball, or an egg when its sizes differ.</summary>
public sealed class Sphere : Shape
{
    internal override void Build(MeshBuilder mesh)
    {
        float radius = Math.Max(Size.X, Math.Max(Size.Y, Size.Z)) / 2;
        mesh.Revolve(Profile.Arc(mesh, Vector2.Zero, radius, -90, 90));
        mesh.Stretch(Size / (2 * radius));
    }
}
