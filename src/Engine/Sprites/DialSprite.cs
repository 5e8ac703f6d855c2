namespace Figwick.Engine;

/// <summary>Shows only a sector of its sprite, clockwise from the top: a ring that fills up.</summary>
public sealed class DialSprite : SpriteRenderer
{
    static readonly ushort[] _fan = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6];

    /// <summary>From 0 for nothing to 1 for all of it.</summary>
    public float Filled { get; set; } = 1;

    private protected override void Draw(Painter painter, Texture texture, Sprite sprite, Rect frame)
    {
        if (Filled <= 0) return;
        Span<Vertex> corners = stackalloc Vertex[7];
        corners[0] = At(new(0.5f, 0.5f));
        corners[1] = At(OnEdge(0));
        int count = 2;
        // The frame's own corners as far as they lie in the sector, then its end.
        for (float corner = 0.125f; corner < Filled; corner += 0.25f) corners[count++] = At(OnEdge(corner));
        corners[count++] = At(OnEdge(Math.Min(Filled, 1)));
        painter.Triangles(texture, corners[..count], _fan.AsSpan(0, (count - 2) * 3));

        Vertex At(Vector2 place)
        {
            var local = new Vector3(frame.X + place.X * frame.Width, frame.Y + place.Y * frame.Height, 0);
            var uv = new Vector2(sprite.Uv.X + place.X * sprite.Uv.Width, sprite.Uv.Y + (1 - place.Y) * sprite.Uv.Height);
            return new(Vector3.Transform(local, Object.ToWorld), uv, Color.Premultiplied, Flash.Plain);
        }
    }

    /// <summary>In fractions of the frame, where a clock's hand points after that part of its way.</summary>
    static Vector2 OnEdge(float part)
    {
        (float sin, float cos) = MathF.SinCos(part * MathF.Tau);
        return new Vector2(0.5f) + new Vector2(sin, cos) / (2 * MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }
}
