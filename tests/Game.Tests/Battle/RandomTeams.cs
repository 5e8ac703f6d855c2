using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

/// <summary>Figures of any level, with any chip that they can wear. They come from the game's dice.</summary>
static class RandomTeams
{
    public const int MostFigures = 3;
    const int HighestShinyRank = 3;

    public static List<CharacterData> Roll(IEnumerable<CharacterDefinition> kinds) => [.. kinds.Select((kind, place) =>
    {
        CharacterData data = CharacterRoller.RollCharacterData(kind, place + 1, kind.uid, Random.Range(1, kind.levelTable.maxLevel + 1));
        data.shinyRank = Random.Range(0, HighestShinyRank + 1);
        List<ModChipDefinition> chips = [.. GameManager.instance.itemDatabase.modChips
            .Where(chip => chip.classRestrictions is [] || chip.classRestrictions.Contains(kind.characterClass))];
        data.modChipUID = chips.GetRandomItem()!.uid;
        return data;
    })];
}
