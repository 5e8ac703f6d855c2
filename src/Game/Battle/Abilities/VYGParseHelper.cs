namespace Figwick.Battle;

/// <summary>Puts abilities into words.</summary>
public static class VYGParseHelper
{
    /// <param name="slotPosition">In percent of the action bar; effects differ along it.</param>
    public static string GetAbilityEffectText(AbilityData ability, Character character, int slotPosition) =>
        ability.effectDescriptionKey == "" ? ability.effectDescription
            : Texts.Get(ability.effectDescriptionKey, "ABILS,CHIPS,ACHVS,LDBS").Trim();
}
