namespace Figwick.Engine;

/// <summary>A drag with Left Control stands in for two fingers that turn: the second lies opposite, across the picture's middle.</summary>
public sealed class TwistGesture : Gesture
{
    Vector2? _last;

    /// <summary>A drag would be a twist now, and should mean nothing else.</summary>
    public bool IsArmed => IsActiveAndEnabled && Keys.Held(Key.LeftControl);

    /// <summary>By how many degrees, anticlockwise.</summary>
    public event Action<float>? Twisted;

    protected internal override void OnDisabled() => _last = null;

    protected internal override void OnStep()
    {
        Vector2? last = _last;
        Vector2 now = Pointer.Position - new Vector2(Screen.Width, Screen.Height) / 2;
        // In the very middle the fingers would lie on each other, and the least move would swing them round.
        _last = IsArmed && Pointer.Held && AreApart(now, Vector2.Zero) ? now : null;
        if (last is { } before && _last is not null && before != now) Twisted?.Invoke(Maths.DeltaAngle(AngleOf(before), AngleOf(now)));
    }

    static float AngleOf(Vector2 way) => MathF.Atan2(way.Y, way.X) * Maths.ToDegrees;
}
