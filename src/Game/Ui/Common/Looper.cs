namespace Figwick.Ui;

/// <summary>Moves its object along without end: what leaves at one side comes back at the other.</summary>
public sealed class Looper : Component
{
    const float LongestStep = 0.03f;

    /// <summary>The way after which its picture looks the same again.</summary>
    public float length;
    /// <summary>Units a second.</summary>
    public float speed;
    /// <summary>Sideways, not up and down.</summary>
    public bool useX;
    public bool useUnscaledTime;

    protected override void OnCreated() => length = Math.Abs(length);

    protected override void OnStep()
    {
        float place = useX ? Object.LocalPosition.X : Object.LocalPosition.Y;
        place += speed * (useUnscaledTime ? Math.Min(Time.RealDelta, LongestStep) : Time.Delta);
        if (speed < 0 && place <= 0) place += length;
        else if (speed > 0 && place >= length) place -= length;
        Object.LocalPosition = useX ? Object.LocalPosition with { X = place } : Object.LocalPosition with { Y = place };
    }
}
