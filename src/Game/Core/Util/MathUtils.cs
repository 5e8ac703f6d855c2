namespace Figwick.Core;

public static class MathUtils
{
    public static bool IsInRange(float value, float min, float max, bool inclusive) =>
        inclusive ? min <= value && value <= max : min < value && value < max;

    public static bool IsInRange(int value, int min, int max, bool inclusive) =>
        inclusive ? min <= value && value <= max : min < value && value < max;

    /// <summary>Has the sign of the value: -2.75 gives -0.75.</summary>
    public static float GetDecimalPart(float value) => value - MathF.Truncate(value);
}
