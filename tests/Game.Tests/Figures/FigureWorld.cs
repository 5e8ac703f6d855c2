/*
 * Builds a throwaway game in a temporary folder, with nearly empty tables on disk and one figure,
 * six abilities and one chip added in memory. The constructor must write the files before it
 * starts the GameDriver, which gets that folder as its content, and can fill the tables only after
 * that, through GameManager.instance. Tests reach the running game through Game, and Dispose takes
 * down both the game and the folder.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Figures;

/// <summary>A game with one kind of figure, small enough to be worked out by hand. Tests add what else they need to its tables.</summary>
sealed class FigureWorld : IDisposable
{
    /// <summary>
    /// First uids of the four upgrade lists. The gaps of 100 keep the lists apart from each other
    /// and from the forced rewards, whose uids are their levels, 3 and 5.
    /// </summary>
    const int Attack = 100, Luck = 200, Dodge = 300, HitPoints = 400;

    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;

    /// <summary>
    /// The settings are pasted as attributes into the GameSettings element, so they must be valid
    /// XML and must not repeat actionMeterMultiplierRange. A caller's text replaces the default, so
    /// healthCapEnabled has to be given again if it is still wanted.
    /// </summary>
    public FigureWorld(string settings = "healthCapEnabled=\"true\"")
    {
        Write("Data/Characters/AllCharacters", "<CharacterDatabase />");
        Write("Data/Abilities/AllAbilities", "<AbilityDatabase />");
        Write("Data/Items/ItemDatabase", "<ItemDatabase />");
        Write("Data/GameSettings", $"<GameSettings actionMeterMultiplierRange=\"1..3\" {settings} />");
        // A new player is offered a daily mission, if there is anybody to fight. Here there isn't.
        Write("DailyMissionConfig", """
            <DailyMissionConfig>
              <DailyMissionSetup type="DefeatNPC" /><DailyMissionSetup type="DefeatNPCType" /><DailyMissionSetup type="Shopping" />
            </DailyMissionConfig>
            """);
        string player = Path.Combine(_folder, "Player");
        Game = new(new WorldSettings { ContentFolder = _folder, DataFolder = player, Game = [typeof(Character).Assembly] });

        GameManager tables = GameManager.instance;
        tables.characterDatabase.characters.Add(Kind);
        // Each letter's character code serves as uid, 65 for A, and Slots stores the same code as
        // abilityId, which is how a slot finds its ability. Capitals belong to the normal form,
        // small letters to the transformation "bat".
        tables.abilityDatabase.abilities.AddRange("ABCabc".Select(name => new AbilityData { uid = name, abilityName = $"{name}" }));
        tables.itemDatabase.items.Add(Chip);
    }

    public GameDriver Game { get; }

    public ModChipDefinition Chip { get; } = new() { uid = 9, effects = [new() { statType = CharacterStatType.HitPoints, intValue = 4 }] };

    /// <summary>Health may rise from 30 to 45, attack from 10 to 15. Along the bar its abilities stand as B, A, C.</summary>
    public CharacterDefinition Kind { get; } = new()
    {
        uid = 7,
        characterName = "Testimir",
        baseHitPoints = 30, maxHitPoints = 50, baseHitPointsOffset = 5,
        baseAttack = 10, maxAttack = 15,
        abilitySlots = Slots("ABC"),
        transformations = [new() { id = "bat", abilitySlots = Slots("abc") }],
        levelTable = new()
        {
            levelData =
            [
                Row(1), Row(2), Row(3, LevelUpRewardType.AbilityUnlock), Row(4), Row(5, LevelUpRewardType.ModChipUnlock),
                Row(6), Row(7), Row(8),
            ],
            attackUpgradeRewards = Upgrades(CharacterStatType.Attack, Attack, 2, 2, 2),
            luckUpgradeRewards = Upgrades(CharacterStatType.Luck, Luck, 3, 3, 3),
            dodgeUpgradeRewards = Upgrades(CharacterStatType.Dodge, Dodge, 1, 1, 1),
            hitPointsUpgradeRewards = Upgrades(CharacterStatType.HitPoints, HitPoints, 6, 6, 6),
        },
    };

    /// <summary>
    /// Every call makes a new Character, but all of them share the one Kind, so a change to Kind is
    /// seen by each.
    /// </summary>
    public Character NewFigure(int uid = 1) => new(uid, Kind);

    public void Dispose()
    {
        // The game goes first, so that it is no longer running when its content and player folders
        // are deleted.
        Game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Takes a path inside the folder without its extension and creates missing subfolders, so a
    /// table can be named as "Data/Items/ItemDatabase".
    /// </summary>
    void Write(string table, string text)
    {
        string file = Path.Combine(_folder, table + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    // Abilities go by letters here.
    static List<AbilitySlot> Slots(string abilities) =>
        [.. abilities.Zip([50, 20, 90], (ability, position) => new AbilitySlot { abilityId = ability, position = position })];

    /// <summary>
    /// Level 3 runs from 300 to 400 experience. With a forced type the row carries one reward whose
    /// uid is the level, otherwise an empty list.
    /// </summary>
    static LevelData Row(int level, LevelUpRewardType? forced = null) => new()
    {
        level = level,
        xpStart = level * 100,
        xpToNextLevel = level * 100 + 100,
        rewards = forced is { } type ? [new() { uid = level, type = type, isForced = true }] : [],
    };

    /// <summary>
    /// Numbers the rewards upwards from firstUid: Attack with 2, 2, 2 gives uids 100, 101 and 102,
    /// each worth 2.
    /// </summary>
    static List<LevelUpReward> Upgrades(CharacterStatType stat, int firstUid, params int[] values) =>
        [.. values.Select((value, index) => new LevelUpReward { uid = firstUid + index, statType = stat, statValueInt = value })];
}
