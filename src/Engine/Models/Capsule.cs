namespace Figwick.Engine;

/// <summary>An upright sausage with round ends: arms, legs, fingers.</summary>
public sealed class Capsule : Shape
{
    internal override void Build(MeshBuilder mesh)
    {
        float radius = Math.Max(Size.X, Size.Z) / 2, half = Size.Y / 2;
        mesh.Revolve(Profile.Rounded(mesh, [new(0, -half), new(radius, -half), new(radius, half), new(0, half)], radius), Size);
    }
}
