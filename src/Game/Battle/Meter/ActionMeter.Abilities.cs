namespace Figwick.Battle;

public sealed partial class ActionMeter
{
    // They outlast a swap.
    readonly Dictionary<(Character, AbilityData), int> _abilityChargeCounts = [];

    // Channels come with the abilities that need them.
    public bool isChanneling => false;
    public AbilityData? channelingAbility => null;

    /// <summary>Presses that a figure has put into an ability that needs several.</summary>
    public int GetAbilityChargeCount(Character character, AbilityData ability) =>
        _abilityChargeCounts.GetValueOrDefault((character, ability));

    void TrackAbilityCharge(Character character, AbilityData ability) =>
        SetAbilityCharges(character, ability, GetAbilityChargeCount(character, ability) + 1);

    void SetAbilityCharges(Character character, AbilityData ability, int charges)
    {
        _abilityChargeCounts[(character, ability)] = charges;
        AbilityChargeUpdated?.Invoke(character, ability, charges);
    }
}
