namespace Figwick.Battle;

public sealed partial class ActionMeter
{
    // Charges outlast a swap.
    readonly Dictionary<(Character, AbilityData), int> _abilityChargeCounts = [];

    /// <summary>Presses that a figure has put into an ability that needs several.</summary>
    public int GetAbilityChargeCount(Character character, AbilityData ability) =>
        _abilityChargeCounts.GetValueOrDefault((character, ability));

    /// <returns>Whether that was the last press it needed, if it needs any.</returns>
    bool TrackAbilityCharge(Character character, AbilityData ability)
    {
        if (ability.numChargesRequired <= 0) return true;
        int charges = GetAbilityChargeCount(character, ability) + 1;
        SetAbilityCharges(character, ability, charges);
        return charges == ability.numChargesRequired;
    }

    void ClearAbilityCharges(Character character, AbilityData ability)
    {
        if (_abilityChargeCounts.ContainsKey((character, ability))) SetAbilityCharges(character, ability, 0);
    }

    void SetAbilityCharges(Character character, AbilityData ability, int charges)
    {
        _abilityChargeCounts[(character, ability)] = charges;
        AbilityChargeUpdated?.Invoke(character, ability, charges);
    }
}
