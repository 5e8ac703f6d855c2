namespace Figwick.Battle;

/// <summary>How much an ability loses from a number of uses in a row on.</summary>
public sealed class DiminishingReturnsSetting
{
    public int uses { get; init; }
    /// <summary>0 takes nothing away, 1 everything.</summary>
    public float effectPowerReduction { get; init; }
}
