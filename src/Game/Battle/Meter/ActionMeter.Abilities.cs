namespace Figwick.Battle;

public sealed partial class ActionMeter
{
    // They outlast a swap.
    readonly Dictionary<(Character, AbilityData), int> _abilityChargeCounts = [];

    public bool isCasting { get; private set; }
    public AbilityData? castingAbility { get; private set; }

    // Channels come with the abilities that need them.
    public bool isChanneling => false;
    public AbilityData? channelingAbility => null;

    // The other player's cast, which only their machine can end.
    public bool isNetworkCasting { get; private set; }
    public bool isNetworkCastSuccessful { get; private set; }

    public void StartNetworkCasting()
    {
        if (BattleController.isNetworkBattle) (isNetworkCasting, isNetworkCastSuccessful) = (true, false);
    }

    public void FinishNetworkCasting()
    {
        if (BattleController.isNetworkBattle) (isNetworkCasting, isNetworkCastSuccessful) = (false, true);
    }

    /// <summary>Presses that a figure has put into an ability that needs several.</summary>
    public int GetAbilityChargeCount(Character character, AbilityData ability) =>
        _abilityChargeCounts.GetValueOrDefault((character, ability));

    void TrackAbilityCharge(Character character, AbilityData ability) =>
        SetAbilityCharges(character, ability, GetAbilityChargeCount(character, ability) + 1);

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
