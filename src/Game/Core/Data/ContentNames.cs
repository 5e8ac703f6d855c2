/*
 * Turns the names that content writes into the objects behind them. Each method hands `Find` a
 * list, either from the tables of `GameManager` or from the records of `StoryBook`, and says which
 * property holds the name. `NameOfAttribute` calls these methods and keeps only the uid or id.
 * Reading a table here loads it if nothing has asked for it yet.
 */
namespace Figwick.Core;

/// <summary>
/// Finds the thing that content calls by a name. Where nothing has the name, a <see cref="FormatException"/> says so.
/// </summary>
public static class ContentNames
{
    static GameManager Tables => GameManager.instance;

    public static CharacterDefinition Figure(string name) =>
        Find("figure", name, Tables.characterDatabase.characters, kind => kind.characterName);

    /// <summary>
    /// Slots lie inside the figures, so they are first joined into one list in the figures' order.
    /// A slot name that two figures use gives the slot of the later figure.
    /// </summary>
    public static RepaintColorSlot Repaint(string name) =>
        Find("repaint", name, [.. Tables.characterDatabase.characters.SelectMany(kind => kind.repaintSlots)], slot => slot.name);

    public static AbilityData Ability(string name) =>
        Find("ability", name, Tables.abilityDatabase.abilities, ability => ability.abilityName);

    public static ItemDefinition Item(string name) => Find("item", name, Tables.itemDatabase.items, item => item.itemName);

    /// <summary>
    /// The name is looked up among all items before the class is tested. So a missing item and one
    /// of the wrong class fail with different messages, and classes derived from `T` pass.
    /// </summary>
    public static T Item<T>(string kind, string name) where T : ItemDefinition =>
        Item(name) as T ?? throw new FormatException($"\"{name}\" is no {kind}");

    public static NPCDefinition Person(string guid) => Find("person", guid, Tables.npcDatabase.npcs, npc => npc.guid);

    public static ShopDefinition Shop(string name) => Find("shop", name, Tables.shopDatabase.shops, shop => shop.name);

    public static BattleArenaData Arena(string name) => Find("arena", name, Tables.battleArenaDatabase.arenas, arena => arena.arenaName);

    /// <summary>
    /// Matched against the text form of `challengeModeType`, so renaming one of its values breaks
    /// content that uses the old name.
    /// </summary>
    public static ChallengeModeDefinition Rule(string type) =>
        Find("rule", type, Tables.challengeModeDatabase.items, rule => rule.challengeModeType.ToString());

    public static Mission Mission(string name) => Find("mission", name, StoryBook.records.missions, mission => mission.Name);

    public static MailMessage Mail(string name) => Find("mail", name, StoryBook.records.mail, mail => mail.Name);

    public static NewsFlash News(string name) => Find("news", name, StoryBook.records.newsFlashes, flash => flash.Name);

    /// <summary>Of several things with the name the last one counts, so that a test's fixture replaces the story's.</summary>
    public static T Find<T>(string kind, string name, List<T> all, Func<T, string> nameOf) where T : class =>
        all.FindLast(one => nameOf(one).Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"there is no {kind} \"{name}\"{Nearest.Hint(name, all.Select(nameOf))}");
}
