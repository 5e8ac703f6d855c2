namespace Figwick.Battle;

// Batteries that lie on an ability of a kind of figure, until that is used.
public sealed partial class BatteryGUI
{
    public List<AbilityDataBatteryEffectType> abilityBatteryEffects = [];

    readonly HashSet<(string Figure, int Ability)> _chargedAbilities = [];

    /// <summary>More than one count as one.</summary>
    public int GetBatteryCountForAbility(Character character, AbilityData abilityData) =>
        _chargedAbilities.Contains(KeyOf(character, abilityData)) ? 1 : 0;

    public void RemoveAllBatteriesForCharacterAbility(Character character, AbilityButton button) =>
        _chargedAbilities.Remove(KeyOf(character, button.abilityData!));

    static (string, int) KeyOf(Character character, AbilityData ability) => (character.characterDefinition.characterName, ability.uid);
}
