/*
 * Reports things in the tables that share a uid or a name, and people who share a `characterType`.
 * `Check` passes each table to `FindTwins` with the functions that read a uid and a name from its
 * entries. The people then get a further pass of their own. Mistakes are reported and not thrown,
 * so one run can show many.
 */
namespace Figwick.Core;

/// <summary>Saves know things by their uid and content by their name, so no two of a kind may share either.</summary>
public sealed class NamesCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        GameManager tables = GameManager.instance;
        FindTwins(content, "figure", tables.characterDatabase.characters, kind => kind.uid, kind => kind.characterName);
        FindTwins(content, "ability", tables.abilityDatabase.abilities, ability => ability.uid, ability => ability.abilityName);
        FindTwins(content, "item", tables.itemDatabase.items, item => item.uid, item => item.itemName);
        FindTwins(content, "person", tables.npcDatabase.npcs, npc => npc.uid, npc => npc.guid);
        FindTwins(content, "shop", tables.shopDatabase.shops, shop => shop.uid, shop => shop.name);
        FindTwins(content, "arena", tables.battleArenaDatabase.arenas, arena => arena.uid, arena => arena.arenaName);

        // Maps each type to the first person who has it. A later person with the same type is the
        // one reported, and the message names the first.
        Dictionary<CharacterName, NPCDefinition> speakers = [];
        foreach (NPCDefinition npc in tables.npcDatabase.npcs)
            if (!speakers.TryAdd(npc.characterType, npc))
                content.Report(npc,
                    $"{npc.name} needs a characterType of its own: {npc.characterType} is {speakers[npc.characterType].name}'s");
    }

    static void FindTwins<T>(CheckedContent content, string kind, List<T> all, Func<T, int> uidOf, Func<T, string> nameOf) where T : class
    {
        // One above the highest uid in use: with 3, 7 and 3 it is 8, and the gaps below stay
        // unused. `Max` throws on an empty list, so each table needs at least one entry. Every
        // clash in a table is offered the same number, so only one of them can take it.
        int free = all.Max(uidOf) + 1;
        Dictionary<int, T> uids = [];
        // Ignores case as `ContentNames.Find` does, since names that differ only in case would be
        // one name to it.
        Dictionary<string, T> names = new(StringComparer.OrdinalIgnoreCase);
        foreach (T one in all)
        {
            int uid = uidOf(one);
            // `TryAdd` leaves the first holder in place, so `uids[uid]` is the earlier thing and
            // `one` the later.
            if (!uids.TryAdd(uid, one)) content.Report(one, $"\"{nameOf(uids[uid])}\" has the uid {uid} too; {free} is free");
            if (!names.TryAdd(nameOf(one), one)) content.Report(one, $"there is another {kind} \"{nameOf(one)}\"");
        }
    }
}
