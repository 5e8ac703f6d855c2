namespace Figwick.Battle;

/// <summary>Fills the numbers into the descriptions of abilities and chips.</summary>
public static class VYGParseHelper
{
    public static string GetAbilityEffectText(AbilityData ability, Character character, int slotPosition) =>
        throw new NotSupportedException("comes with the abilities");

    public static string GetModChipDescription(ModChipDefinition modChip) => throw new NotSupportedException("comes with the abilities");
}
