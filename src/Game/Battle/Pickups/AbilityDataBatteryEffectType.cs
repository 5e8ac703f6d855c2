namespace Figwick.Battle;

/// <summary>What a battery adds to the abilities of one type.</summary>
public sealed class AbilityDataBatteryEffectType
{
    public AbilityType abilityType { get; init; }
    public AbilityShinyEffect effect { get; init; }
}
