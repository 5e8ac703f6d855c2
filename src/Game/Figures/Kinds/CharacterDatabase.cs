/*
 * Holds the kinds of figure and finds, counts or randomly picks among them by going through the
 * one list. The methods that look for a single kind give null when none matches.
 */
namespace Figwick.Figures;

public sealed class CharacterDatabase : Resource
{
    public List<CharacterDefinition> characters { get; init; } = [];

    public int totalCharacters => characters.Count;
    public int totalActiveCharacters => characters.Count(kind => kind.isActive);

    public CharacterDefinition? GetCharacter(int uid) => characters.Find(kind => kind.uid == uid);

    public CharacterDefinition? GetCharacterWithRepaintColorSlot(RepaintColorSlot slot) =>
        characters.Find(kind => kind.repaintSlots.Contains(slot));

    public CharacterDefinition? GetRandomCharacter(Predicate<CharacterDefinition> predicate) =>
        characters.FindAll(predicate).GetRandomItem();

    public List<CharacterDefinition> GetRandomCharacters(int count, bool battleReady)
    {
        // FindAll makes a new list, so the removals below don't touch the database.
        List<CharacterDefinition> candidates = characters.FindAll(kind => kind.canUseInBattle || !battleReady);
        List<CharacterDefinition> picked = [];
        while (picked.Count < count && candidates.Count > 0)
        {
            int index = Random.Range(0, candidates.Count);
            picked.Add(candidates[index]);
            // Taking out what was picked means no entry comes twice, and the loop ends early when
            // nothing is left: asked for 5 out of 3 candidates, it returns 3.
            candidates.RemoveAt(index);
        }
        return picked;
    }

    /// <summary>
    /// An inactive kind doesn't count even when owned; a secret one raises the total only once the
    /// player has acquired it.
    /// </summary>
    public int GetTotalDiscoverableCharactersForPlayer(Player player) =>
        characters.Count(kind => kind.isActive && (!kind.isSecret || player.HasAcquiredCharacter(kind)));
}
