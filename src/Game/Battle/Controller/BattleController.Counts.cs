namespace Figwick.Battle;

// Who has fought, and with what.
public sealed partial class BattleController
{
    readonly Dictionary<Character, int> _swapInCounts = [];
    readonly Dictionary<(Character, AbilityData), int> _abilityUseCounts = [];

    /// <summary>How often a figure has entered this battle.</summary>
    public int GetSwapInCount(Character character) => _swapInCounts.GetValueOrDefault(character);
    public bool HasCharacterParticipated(Character character) => _swapInCounts.ContainsKey(character);

    /// <summary>How often a figure has used an ability in this battle. A use counts once it is over.</summary>
    public int GetAbilityUseCount(Character character, AbilityData ability) => _abilityUseCounts.GetValueOrDefault((character, ability));

    void TrackSwapIn(Character character) => _swapInCounts[character] = GetSwapInCount(character) + 1;
    void TrackAbilityUse(Character character, AbilityData ability) =>
        _abilityUseCounts[(character, ability)] = GetAbilityUseCount(character, ability) + 1;
}
