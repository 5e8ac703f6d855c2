namespace Figwick.Battle;

/// <summary>How the computer plays.</summary>
public sealed class AIConfig : Resource
{
    public int consecutiveAbilityUseLimit { get; init; } = 3;
    /// <summary>Seconds between two thoughts.</summary>
    public float decisionInterval { get; init; } = 0.5f;
    /// <summary>From 0 to 1: how many thoughts come to nothing.</summary>
    public float brainFartProbability { get; init; } = 0.9f;
    /// <summary>Seconds it waits longer after an ability.</summary>
    public RangedFloat abilityDelay { get; init; } = new(2, 2);
    /// <summary>Below this part of its health a figure counts as badly hurt.</summary>
    public float healthThreshold { get; init; } = 0.3f;
    public RangedInt minAbilitiesBeforeSwap { get; init; } = new(2, 4);
    public float swapProbability { get; init; } = 0.03f;
}
