namespace Figwick.Core;

public record struct RangedFloat(float minValue, float maxValue)
{
    public readonly float GetDiff() => maxValue - minValue;

    public readonly float GetInterpolatedValue(float percent) => minValue + GetDiff() * Math.Clamp(percent, 0, 1);

    /// <summary>Where a value lies in the range, from 0 to 1. A range without width has no places: NaN.</summary>
    public readonly float GetPosition(float value)
    {
        float clamped = value < minValue ? minValue : value > maxValue ? maxValue : value;
        return (clamped - minValue) / GetDiff();
    }

    public readonly float GetRandomValue() => Random.Range(minValue, maxValue);
}
