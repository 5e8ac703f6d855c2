namespace Figwick.Engine;

/// <summary>
/// Any turned body: <c>line="0 0, .5 0, .3 .6, 0 .8"</c> gives distances from the axis and heights, from the bottom up.
/// </summary>
public sealed class Lathe : Shape
{
    public ShapeLine Line { get; init; } = ShapeLine.None;
    public float Round { get; init; } = 0.05f;

    internal override object MeshKey => (GetType(), Size, Taper, Round, Line);

    internal override void Build(MeshBuilder mesh)
    {
        mesh.Revolve(Profile.Rounded(mesh, [.. Line.Points.Select(p => new Vector2(p.X, p.Y))], Round));
        mesh.Stretch(Size);
    }
}
