namespace Figwick.Engine;

/// <summary>Collects the rings and faces of a body, and bends it into its final form.</summary>
/// <param name="fineness">1 for outlines that look round where figures fill half of the screen.</param>
sealed class MeshBuilder(float fineness)
{
    /// <summary>For what stands still, where a unit is about 50 and about 10 pixels long.</summary>
    internal const float Fine = 0.62f, Coarse = 0.24f;
    /// <summary>For what moves, where a unit is about 100 and about 30 pixels long.</summary>
    internal const float Small = 0.7f, Tiny = 0.4f;

    /// <summary>Larger round parts belong to the interface, whose units are small, and fill much of the picture.</summary>
    const float InterfaceRadius = 50;

    readonly List<Vector3> _positions = [];
    readonly List<Vector3> _normals = [];
    readonly List<ushort> _indices = [];

    internal int Count => _positions.Count;

    /// <summary>Corners of a round part.</summary>
    internal int Steps(float radius, float degrees = 360)
    {
        int most = radius < InterfaceRadius ? 36 : 72;
        int whole = Math.Clamp((int)(42 * fineness * MathF.Sqrt(radius)), fineness <= Coarse ? 6 : 8, most);
        return Math.Max(fineness <= Coarse ? 1 : 2, (int)MathF.Ceiling(whole * degrees / 360));
    }

    /// <summary>Steps that don't depend on a radius: half as many for what is tiny on the screen.</summary>
    internal int Fewer(int steps) => fineness <= Tiny ? (steps + 1) / 2 : steps;

    /// <summary>From afar, a rounding that would be a pixel or two wide is left out.</summary>
    internal float Rounding(float radius) => fineness <= Coarse && radius < 0.2f ? 0 : radius;

    internal int Add(Vector3 position, Vector3 normal)
    {
        _positions.Add(position);
        _normals.Add(normal);
        return _positions.Count - 1;
    }

    internal void Triangle(int a, int b, int c)
    {
        Vector3 pa = _positions[a], pb = _positions[b], pc = _positions[c];
        if (Vector3.Cross(pb - pa, pc - pa).LengthSquared() < 1e-14f) return;
        _indices.Add((ushort)a);
        _indices.Add((ushort)b);
        _indices.Add((ushort)c);
    }

    /// <summary>Joins two closed rings of vertices that run from x towards z; the second one lies further up.</summary>
    internal void Join(int lower, int upper, int count)
    {
        for (int i = 0; i < count; i++)
        {
            int next = (i + 1) % count;
            Triangle(lower + i, lower + next, upper + next);
            Triangle(lower + i, upper + next, upper + i);
        }
    }

    /// <summary>Turns an outline about the y axis.</summary>
    internal void Revolve(Profile profile)
    {
        int count = Steps(profile.LargestRadius);
        for (int row = 0; row < profile.Points.Count; row++)
        {
            (Vector2 p, Vector2 n) = (Vector2.Max(profile.Points[row], new(0, float.MinValue)), profile.Normals[row]);
            for (int i = 0; i < count; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / count);
                Add(new(p.X * cos, p.Y, p.X * sin), new(n.X * cos, n.Y, n.X * sin));
            }
            if (row > 0) Join((row - 1) * count, row * count, count);
        }
    }

    /// <summary>Turns an outline as wide as the larger of width and depth, and squeezes the body to the smaller one.</summary>
    internal void Revolve(Profile profile, Vector3 size)
    {
        Revolve(profile);
        Stretch(new Vector3(size.X, 1, size.Z) / new Vector3(Math.Max(size.X, size.Z), 1, Math.Max(size.X, size.Z)));
    }

    /// <summary>Moves every vertex; <paramref name="slopes"/> tells how the move changes along x, y and z there.</summary>
    internal void Bend(Func<Vector3, Vector3> move, Func<Vector3, Matrix4x4> slopes)
    {
        for (int i = 0; i < _positions.Count; i++)
        {
            Vector3 p = _positions[i];
            _positions[i] = move(p);
            _normals[i] = Vector3.Normalize(new NormalMatrix(slopes(p)).Turn(_normals[i]));
        }
    }

    internal void Stretch(Vector3 by)
    {
        if (by != Vector3.One) Bend(p => p * by, _ => Matrix4x4.CreateScale(by));
    }

    /// <summary>Narrows (or widens) the body towards its top.</summary>
    internal void Taper(float top)
    {
        if (top == 1 || Count == 0) return;
        float low = _positions.Min(p => p.Y), height = _positions.Max(p => p.Y) - low;
        float slope = (top - 1) / height;
        Bend(p => new(p.X * Width(p), p.Y, p.Z * Width(p)), p => Matrix4x4.Identity with
        {
            M11 = Width(p), M33 = Width(p), M21 = p.X * slope, M23 = p.Z * slope,
        });

        float Width(Vector3 p) => 1 + (p.Y - low) * slope;
    }

    internal Mesh Build() => new([.. _positions], [.. _normals], [.. _indices]);
}

/// <summary>Turns normals the way a matrix turns the surface they stand on, uneven scales and mirrors included.</summary>
readonly struct NormalMatrix
{
    readonly Vector3 _x, _y, _z;

    internal NormalMatrix(in Matrix4x4 m)
    {
        Vector3 x = new(m.M11, m.M12, m.M13), y = new(m.M21, m.M22, m.M23), z = new(m.M31, m.M32, m.M33);
        _x = Vector3.Cross(y, z);
        _y = Vector3.Cross(z, x);
        _z = Vector3.Cross(x, y);
        float volume = Vector3.Dot(x, _x);
        IsMirrored = volume < 0;
        IsFlat = MathF.Abs(volume) < 1e-9f;
        if (IsMirrored) (_x, _y, _z) = (-_x, -_y, -_z);
    }

    internal bool IsMirrored { get; }
    /// <summary>Nothing is left to see of what it is applied to.</summary>
    internal bool IsFlat { get; }

    /// <summary>The length is arbitrary.</summary>
    internal Vector3 Turn(Vector3 normal) => _x * normal.X + _y * normal.Y + _z * normal.Z;
}
