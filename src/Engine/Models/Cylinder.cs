namespace Figwick.Engine;

/// <summary>A drum with rounded edges. With a taper it is a cone without its tip: skirts, boots, capes (when flat).</summary>
public sealed class Cylinder : Shape
{
    public float Round { get; init; } = 0.04f;

    internal override object MeshKey => (GetType(), Size, Taper, Round);

    internal override void Build(MeshBuilder mesh)
    {
        (float radius, float half) = (Math.Max(Size.X, Size.Z) / 2, Size.Y / 2);
        mesh.Revolve(Profile.Rounded(mesh, [new(0, -half), new(radius, -half), new(radius, half), new(0, half)], Round), Size);
    }
}
