namespace Figwick.Engine;

/// <summary>One flat sprite of a <see cref="ParticleSystem"/>; places and speeds are the world's or the system's own.</summary>
public struct Particle
{
    public Vector3 Position, Velocity;
    /// <summary>Seconds that it has lived, and will live in all.</summary>
    public float Age, Life;
    /// <summary>Its width in units when it was born.</summary>
    public float Size;
    /// <summary>Degrees, and degrees a second.</summary>
    public float Turn, Spin;
    public Color Color;
    internal int Sprite;
}
