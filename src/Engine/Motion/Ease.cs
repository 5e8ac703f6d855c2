namespace Figwick.Engine;

/// <summary>How a movement spends its time. Whoever names none gets the first.</summary>
public enum Ease
{
    // Three to a curve, always in this order: Easing counts on it.
    OutQuad, InOutQuad, InQuad,
    OutSine, InOutSine, InSine,
    OutCubic, InOutCubic, InCubic,
    OutQuart, InOutQuart, InQuart,
    OutExpo, InOutExpo, InExpo,
    OutBack, InOutBack, InBack,
    OutBounce, InOutBounce, InBounce,
    Linear, OutElastic,
}

public static class Easing
{
    /// <summary>How far the back curves go beyond their end: a tenth of the way.</summary>
    public const float Overshoot = 1.70158f;

    /// <summary>The part of the way that is done when a part <paramref name="t"/> of the time has passed.</summary>
    public static float At(Ease ease, float t, float overshoot = Overshoot)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (ease == Ease.Linear) return t;
        if (ease == Ease.OutElastic) return 1 + MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * MathF.Tau / 0.3f);
        (int curve, int way) = Math.DivRem((int)ease, 3);
        return way switch
        {
            0 => 1 - In(curve, 1 - t, overshoot),
            1 => t < 0.5f ? In(curve, 2 * t, overshoot) / 2 : 1 - In(curve, 2 - 2 * t, overshoot) / 2,
            _ => In(curve, t, overshoot),
        };
    }

    static float In(int curve, float t, float overshoot) => curve switch
    {
        0 => t * t,
        1 => 1 - MathF.Cos(t * MathF.PI / 2),
        2 => t * t * t,
        3 => t * t * t * t,
        4 => MathF.Pow(2, 10 * (t - 1)),
        5 => t * t * ((overshoot + 1) * t - overshoot),
        _ => 1 - Bounce(1 - t),
    };

    /// <summary>Four arcs, each half as wide as the one before.</summary>
    static float Bounce(float t)
    {
        const float Steepness = 7.5625f;
        (float middle, float height) = (t * 2.75f) switch
        {
            < 1 => (0f, 0f),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= middle / 2.75f;
        return Steepness * t * t + height;
    }
}
