namespace Figwick.Engine;

/// <summary>Flies off and falls, across the screen, until its object is destroyed: a chunk knocked off a bar.</summary>
public sealed class ThrownBody : Component
{
    /// <summary>Units a second, each second.</summary>
    const float Gravity = 785;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    protected internal override void OnStep()
    {
        float time = Time.Delta;
        Vector2 fall = new(0, -Gravity * time);
        Object.Position += new Vector3((Velocity + fall / 2) * time, 0);
        Velocity += fall;
    }
}
