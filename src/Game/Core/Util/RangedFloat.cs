namespace Figwick.Core;

public record struct RangedFloat(float minValue, float maxValue)
{
    /// <summary>Content writes a range as "0.5..2"; a single number is both ends.</summary>
    public static RangedFloat Parse(string text)
    {
        string[] ends = text.Split("..");
        if (ends.Length > 2 || !float.TryParse(ends[0], out float min) || !float.TryParse(ends[^1], out float max)
            || !float.IsFinite(max - min))
            throw new FormatException("a range, like \"0.5..2\"");
        return new(min, max);
    }

    public readonly float GetDiff() => maxValue - minValue;

    public readonly float GetInterpolatedValue(float percent) => minValue + GetDiff() * Math.Clamp(percent, 0, 1);

    /// <summary>Where a value lies in the range, from 0 to 1. A range without width has no places: NaN.</summary>
    public readonly float GetPosition(float value)
    {
        float clamped = value;
        if (value < minValue) clamped = minValue;
        else if (value > maxValue) clamped = maxValue;
        return (clamped - minValue) / GetDiff();
    }

    public readonly float GetRandomValue() => Random.Range(minValue, maxValue);
}
