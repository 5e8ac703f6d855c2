namespace Figwick.Engine;

/// <summary>Half an egg that stands on its flat side: caps, helmets, shells, eyelids. Its middle is the middle of the flat side.</summary>
public sealed class Dome : Shape
{
    internal override void Build(MeshBuilder mesh)
    {
        float radius = Math.Max(Size.X, Size.Z) / 2;
        mesh.Revolve(Profile.Dome(mesh, radius, Size.Y, rim: Math.Min(0.02f, Size.Y / 4)), Size);
    }
}
