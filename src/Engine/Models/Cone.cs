namespace Figwick.Engine;

/// <summary>Stands on its flat side, with a blunt tip: ears, horns, fangs, spikes. Its middle is half-way up.</summary>
public sealed class Cone : Shape
{
    public float Round { get; init; } = 0.03f;

    internal override object MeshKey => (GetType(), Size, Taper, Round);

    internal override void Build(MeshBuilder mesh)
    {
        (float radius, float half) = (Math.Max(Size.X, Size.Z) / 2, Size.Y / 2);
        mesh.Revolve(Profile.Rounded(mesh, [new(0, -half), new(radius, -half), new(0, half)], Round), Size);
    }
}
