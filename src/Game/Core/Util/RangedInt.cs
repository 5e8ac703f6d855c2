/*
 * A span of whole numbers, both ends included, that is read from text and converts between values
 * and their share of the way from minValue to maxValue.
 */
namespace Figwick.Core;

public record struct RangedInt(int minValue, int maxValue)
{
    /// <inheritdoc cref="RangedFloat.Parse"/>
    public static RangedInt Parse(string text)
    {
        string[] ends = text.Split("..");
        // "3..6" gives two parts, while "4" gives one, which ends[0] and ends[^1] both read.
        if (ends.Length > 2 || !int.TryParse(ends[0], out int min) || !int.TryParse(ends[^1], out int max))
            throw new FormatException("a range, like \"3..6\"");
        return new(min, max);
    }

    /// <summary>
    /// One less than the count of values: 3..6 gives 3 but holds four.
    /// </summary>
    public readonly int GetDiff() => maxValue - minValue;

    /// <summary>Not rounded: some callers round, others cut off.</summary>
    public readonly float GetInterpolatedValue(float percent) => minValue + GetDiff() * Math.Clamp(percent, 0, 1);

    /// <summary>Halves go to the even neighbour.</summary>
    public readonly int GetRoundedValue(float percent) => (int)MathF.Round(GetInterpolatedValue(percent));

    /// <inheritdoc cref="RangedFloat.GetPosition"/>
    public readonly float GetPosition(int value)
    {
        int clamped = value;
        if (value < minValue) clamped = minValue;
        else if (value > maxValue) clamped = maxValue;
        // The cast keeps the fraction: in 3..6 the value 4 gives 1 / 3, about 0.33, where
        // whole-number division would give 0.
        return (clamped - minValue) / (float)GetDiff();
    }

    /// <summary>Both ends included.</summary>
    public readonly int GetRandomValue() => Random.Range(minValue, maxValue + 1);

    public readonly bool IsInRange(int value) => minValue <= value && value <= maxValue;
}
