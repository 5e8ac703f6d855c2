namespace Figwick.Engine;

public sealed partial class ParticleSystem
{
    public override Bounds Bounds
    {
        get
        {
            if (Count == 0) return Bounds.Around(Object.Position, Vector3.Zero);
            Vector3 min = new(float.MaxValue), max = new(float.MinValue);
            for (int i = 0; i < Count; i++)
            {
                var half = new Vector3(_particles[i].Size * Math.Max(1, Grow) / 2);
                min = Vector3.Min(min, _particles[i].Position - half);
                max = Vector3.Max(max, _particles[i].Position + half);
            }
            var own = new Bounds(min, max);
            return InWorld ? own : own.Transformed(Object.ToWorld);
        }
    }

    internal override void Draw(Painter painter)
    {
        Quaternion view = painter.Camera.Object.Rotation;
        Vector3 right = Vector3.Transform(Vector3.UnitX, view), up = Vector3.Transform(Vector3.UnitY, view);
        float scale = InWorld ? 1 : MathF.Abs(Object.Scale.Y);
        for (int i = 0; i < Count; i++) Draw(painter, _particles[i], right, up, scale);
    }

    void Draw(Painter painter, in Particle one, Vector3 right, Vector3 up, float scale)
    {
        float part = one.Age / one.Life;
        Sprite sprite = Sprites[Math.Min(one.Sprite, Sprites.Count - 1)];
        // What shrinks keeps its size for a while first: that looks like more.
        float width = one.Size * scale * (Grow < 1 ? 1 + (Grow - 1) * part * part : 1 + (Grow - 1) * MathF.Sqrt(part));
        float height = width * sprite.Size.Y / sprite.Size.X;
        (float sin, float cos) = MathF.SinCos(one.Turn * Maths.ToRadians);
        if (Stretch > 0) Align(one.Velocity, right, up, ref sin, ref cos, ref width);
        Vector3 along = (right * cos + up * sin) * (width / 2), across = (up * cos - right * sin) * (height / 2);
        Vector3 center = InWorld ? one.Position : Vector3.Transform(one.Position, Object.ToWorld);
        Texture texture = sprite.Texture;
        Rect uv = sprite.Uv;
        uint color = ColorAt(one, part).Premultiplied;
        if (Glows) color &= 0xFFFFFF;
        ReadOnlySpan<Vertex> corners =
        [
            new(center - along - across, new(uv.X, uv.Top), color, 0),
            new(center + along - across, new(uv.Right, uv.Top), color, 0),
            new(center + along + across, new(uv.Right, uv.Y), color, 0),
            new(center - along + across, new(uv.X, uv.Y), color, 0),
        ];
        painter.Triangles(texture, corners, [0, 1, 2, 0, 2, 3]);
    }

    void Align(Vector3 velocity, Vector3 right, Vector3 up, ref float sin, ref float cos, ref float width)
    {
        if (!InWorld) velocity = Vector3.TransformNormal(velocity, Object.ToWorld);
        var seen = new Vector2(Vector3.Dot(velocity, right), Vector3.Dot(velocity, up));
        float speed = seen.Length();
        if (speed < 1e-4f) return;
        cos = seen.X / speed;
        sin = seen.Y / speed;
        width *= 1 + Stretch * speed;
    }

    Color ColorAt(in Particle one, float part)
    {
        Color color = EndColor is { } end ? Color.Lerp(one.Color, end, part) : one.Color;
        return part <= FadeFrom ? color : color.WithAlpha(color.A * (1 - part) / (1 - FadeFrom));
    }
}
