namespace Figwick.Engine;

/// <summary>The ribbon that an object draws behind itself: as wide as told where the object is, and narrower the older it is.</summary>
public sealed class Trail : Renderer, ITinted
{
    /// <summary>In units. What is nearer to the last point only moves it.</summary>
    const float ShortestPiece = 2;

    readonly List<(Vector3 Place, double Time)> _points = [];

    /// <summary>Seconds until the ribbon has caught up with its object.</summary>
    public float Lifetime { get; set; } = 0.3f;
    public float Width { get; set; } = 10;
    public Color Color { get; set; } = Color.White;
    /// <summary>Stretched along the ribbon, its left end at the object.</summary>
    public Sprite? Sprite { get; set; }

    public override Bounds Bounds
    {
        get
        {
            Bounds all = Bounds.Around(Object.Position, new(Width));
            foreach ((Vector3 place, _) in _points) all = all.With(Bounds.Around(place, new(Width)));
            return all;
        }
    }

    protected internal override void OnEnabled() => _points.Clear();

    protected internal override void OnLateStep()
    {
        double now = World.Current.Clock.Now;
        int old = _points.FindIndex(point => point.Time > now - Lifetime);
        _points.RemoveRange(0, old < 0 ? _points.Count : old);
        if (_points.Count > 1 && Vector3.Distance(_points[^2].Place, Object.Position) < ShortestPiece) _points.RemoveAt(_points.Count - 1);
        _points.Add((Object.Position, now));
    }

    internal override void Draw(Painter painter)
    {
        if (Sprite is null || _points.Count < 2) return;
        Texture texture = Sprite.Texture;
        Span<Vertex> corners = stackalloc Vertex[4];
        for (int i = 1; i < _points.Count; i++)
        {
            (corners[0], corners[1]) = Edge(painter, i - 1);
            (corners[3], corners[2]) = Edge(painter, i);
            painter.Triangles(texture, corners, [0, 1, 2, 0, 2, 3]);
        }
    }

    /// <summary>The ribbon's two sides at a point.</summary>
    (Vertex, Vertex) Edge(Painter painter, int index)
    {
        (Vector3 place, double time) = _points[index];
        Vector3 way = _points[Math.Min(index + 1, _points.Count - 1)].Place - _points[Math.Max(index - 1, 0)].Place;
        Vector3 across = Vector3.Cross(way, painter.Camera.Object.Forward);
        float age = (float)Math.Clamp((World.Current.Clock.Now - time) / Lifetime, 0, 1);
        if (across != Vector3.Zero) across = Vector3.Normalize(across) * (Width / 2 * (1 - age));
        Rect uv = Sprite!.Uv;
        float u = uv.X + uv.Width * age;
        uint color = Color.Premultiplied;
        return (new(place + across, new(u, uv.Y), color, 0), new(place - across, new(u, uv.Top), color, 0));
    }
}
