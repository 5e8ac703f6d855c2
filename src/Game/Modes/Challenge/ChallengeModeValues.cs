namespace Figwick.Modes;

/// <summary>
/// How hard a rule is, and what a victory under it is worth. The <see cref="RuleValueNamesAttribute"/> tells what each rule makes of the
/// numbers.
/// </summary>
[RuleValueNames]
public sealed class ChallengeModeValues
{
    /// <summary>Seconds between the things that the rule does again and again.</summary>
    public float timer { get; init; } = 1;
    public float floatValue1 { get; init; }
    public float floatValue2 { get; init; } = 1;
    public int intValue1 { get; init; }

    // What the battle's own victory screen gives.
    public int battleCoinReward { get; init; } = 50;
    public int xpReward { get; init; } = 100;

    // What the hub gives on top, for its own challenges only.
    public int coinReward { get; init; } = 100;
    public int valdrenPoints { get; init; } = 100;
}
