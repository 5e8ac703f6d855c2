namespace Figwick.Engine;

/// <summary>Fills a camera's picture behind everything: a colour, or two that run into each other, with sunbeams.</summary>
static class Sky
{
    const int Beams = 14;
    const float BeamStart = 0.2f, BeamEnd = 0.1f;

    static readonly ushort[] _quad = [0, 1, 2, 0, 2, 3], _beams = [.. Enumerable.Range(0, Beams * 3).Select(static i => (ushort)i)];

    internal static void Draw(FlatBatch flat, Camera camera)
    {
        bool isSky = camera.Clears == Clearing.Sky;
        uint top = camera.Background.Premultiplied, bottom = isSky ? camera.SkyBottom.Premultiplied : top;
        flat.AddTriangles(Texture.White, [At(-1, -1, bottom), At(1, -1, bottom), At(1, 1, top), At(-1, 1, top)], _quad);
        if (isSky) AddBeams(flat, camera);
    }

    static void AddBeams(FlatBatch flat, Camera camera)
    {
        Span<Vertex> vertices = stackalloc Vertex[Beams * 3];
        uint start = Color.White.WithAlpha(BeamStart).Premultiplied, end = Color.White.WithAlpha(BeamEnd).Premultiplied;
        Vector2 sun = camera.Sun * 2 - Vector2.One;
        Vector2 pixels = camera.Pixels.Size;
        for (int i = 0; i < vertices.Length; i++)
        {
            if (i % 3 == 0)
            {
                vertices[i] = At(sun.X, sun.Y, start);
                continue;
            }
            (float y, float x) = MathF.SinCos((i / 3 + i % 3 / 2f) * MathF.Tau / Beams);
            // Long enough to leave the picture from any sun in it, and equally wide in a picture of any shape.
            vertices[i] = At(sun.X + x * 4 * pixels.Y / pixels.X, sun.Y + y * 4, end);
        }
        flat.AddTriangles(Texture.White, vertices, _beams);
    }

    static Vertex At(float x, float y, uint color) => new(new(x, y, 1), default, color, 0);
}
