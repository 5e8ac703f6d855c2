namespace Figwick.Engine;

/// <summary>A lying ring: belts, collars, haloes, wheels. Its size is the outer one; the height is the ring's own thickness.</summary>
public sealed class Ring : Shape
{
    internal override void Build(MeshBuilder mesh)
    {
        (float radius, float half) = (Math.Max(Size.X, Size.Z) / 2, Size.Y / 2);
        mesh.Revolve(Profile.Arc(mesh, new(radius - half, 0), half, -180, 180), Size);
    }
}
