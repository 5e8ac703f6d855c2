namespace Figwick.Core;

public static class MathUtils
{
    public static bool IsInRange(float value, float min, float max, bool inclusive) =>
        inclusive ? min <= value && value <= max : min < value && value < max;

    public static bool IsInRange(int value, int min, int max, bool inclusive) =>
        inclusive ? min <= value && value <= max : min < value && value < max;

    /// <summary>
    /// The sum to five places. Sums of tenths miss round numbers by a hair, and stats that are rounded up turn that hair into a whole
    /// point.
    /// </summary>
    public static float AddRounded(float value, float change) => MathF.Round(value + change, 5);

    /// <summary>Has the sign of the value: -2.75 gives -0.75.</summary>
    public static float GetDecimalPart(float value) => value - MathF.Truncate(value);
}
