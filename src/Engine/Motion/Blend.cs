/*
 * Supplies the arithmetic that lets one generic tween work on many kinds of value. Each Blend
 * holds three functions and no state: one mixes two values, one adds them, one measures how far
 * apart they are. A tween is handed the one for its type, as Blends.Float is for a single number.
 */
namespace Figwick.Engine;

/// <summary>What a tween must be able to do with a kind of value. Parts below 0 and above 1 go beyond the ends.</summary>
sealed record Blend<T>(Func<T, T, float, T> Mix, Func<T, T, T> Add, Func<T, T, float> Distance);

static class Blends
{
    /// <summary>
    /// The part is not clamped: from 2 to 4, a part of 1.5 gives 5.
    /// </summary>
    internal static readonly Blend<float> Float = new(
        static (a, b, t) => a + (b - a) * t,
        static (a, b) => a + b,
        static (a, b) => MathF.Abs(b - a));

    internal static readonly Blend<Vector2> Vector2 = new(
        static (a, b, t) => a + (b - a) * t,
        static (a, b) => a + b,
        System.Numerics.Vector2.Distance);

    internal static readonly Blend<Vector3> Vector3 = new(
        static (a, b, t) => a + (b - a) * t,
        static (a, b) => a + b,
        System.Numerics.Vector3.Distance);

    /// <summary>
    /// Alpha weighs as much as red, green or blue: from all zeros to all ones is 2.
    /// </summary>
    internal static readonly Blend<Color> Color = new(
        Engine.Color.Lerp,
        static (a, b) => a + b,
        static (a, b) => Vector4.Distance(new(a.R, a.G, a.B, a.A), new(b.R, b.G, b.B, b.A)));

    /// <summary>
    /// Sizes are added like positions, so adding (0, 0, 10, 0) only widens.
    /// </summary>
    internal static readonly Blend<Rect> Rect = new(
        static (a, b, t) => new(
            a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t,
            a.Width + (b.Width - a.Width) * t, a.Height + (b.Height - a.Height) * t),
        static (a, b) => new(a.X + b.X, a.Y + b.Y, a.Width + b.Width, a.Height + b.Height),
        static (a, b) => Vector4.Distance(new(a.X, a.Y, a.Width, a.Height), new(b.X, b.Y, b.Width, b.Height)));

    /// <summary>The short way round; distances are degrees.</summary>
    internal static readonly Blend<Quaternion> Turn = new(
        Quaternion.Slerp,
        static (a, b) => a * b,
        static (a, b) => 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(a, b)))) * Maths.ToDegrees);
}
