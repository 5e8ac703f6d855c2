namespace Figwick.Modes;

/// <summary>Makes up the battles behind the hub's two doors.</summary>
public static class ChallengeModeBattleRandomizor
{
    const int TeamSize = 3, HardLevel = 20;
    // A class duel keeps to these levels, whatever the database says of the easy door. The top isn't included.
    const int LowestDuelLevel = 8, TopDuelLevel = 13;
    const string MultiverseMark = "Multiverse";
    const int MultiverseMissionUID = 18;

    /// <summary>Surprises: they come only to a player who has owned one.</summary>
    static readonly string[] wikiUnlockedCharacters =
    [
        "Yulnik", "Multiverse Zulani Beast", "Bowlan", "Argyle Malgrath", "Quivera", "Scarabel", "Mirrick", "Multiverse Brixa",
        "Gnashmaw", "Pembry", "Jestrina",
    ];

    /// <summary>Kinds that would give the story away, and the mission after which they no longer do.</summary>
    static readonly Dictionary<string, int> _storyGates = new()
    {
        ["80s Tarnex"] = 8, ["Gumlo"] = 13, ["Pirate Marinel"] = 18, ["Rokka"] = 20, ["Brixa"] = 36, ["Umbrogan"] = 36,
        ["The Grevane"] = 37, ["Mr. Tobbin"] = 37, ["Cackrel"] = 37,
    };

    static ChallengeModeDatabase Database => GameManager.instance.challengeModeDatabase;

    public static BattleDefinition GetBattleDefinitionForEasyMode() => MakeBattle(CharacterName.Mellowgate, isHard: false);
    public static BattleDefinition GetBattleDefinitionForHardMode() => MakeBattle(CharacterName.Fiercegate, isHard: true);

    /// <summary>One kind may come twice.</summary>
    public static List<Character> GetRandomEnemyCharacters(bool isHard)
    {
        List<Character> team = [];
        while (team.Count < TeamSize && GameManager.instance.characterDatabase.GetRandomCharacter(CharacterAllowed) is { } kind)
            team.Add(isHard ? RollHard(kind) : RollEasy(kind, Database.minNormalModeEnemyLvl, Database.maxNormalModeEnemyLvl));
        return team;
    }

    /// <summary>One that the other team's first figure beats, one that beats its second, and any third, in random order.</summary>
    public static List<Character> GetClassyEnemyCharacters(List<Character> otherTeam, bool isHard)
    {
        List<Character> team = [];
        while (team.Count < TeamSize && DrawKind(ClassAgainst(otherTeam, team.Count), team) is { } kind)
            team.Add(isHard ? RollHard(kind) : RollEasy(kind, LowestDuelLevel, TopDuelLevel));
        team.Shuffle();
        return team;
    }

    public static bool CharacterAllowed(CharacterDefinition? kind)
    {
        if (kind is null || !MayEverBeDrawn(kind)) return false;
        Player player = Player.instance;
        string name = kind.characterName;
        if (_storyGates.TryGetValue(name, out int missionUID) && !player.HasMissionCompleted(missionUID)) return false;
        if (name.Contains(MultiverseMark) && !player.HasMissionCompleted(MultiverseMissionUID)) return false;
        return !NeedsCharacterWikiUnlocked(name) || player.HasAcquiredCharacter(kind);
    }

    public static bool NeedsCharacterWikiUnlocked(string characterName) => wikiUnlockedCharacters.Contains(characterName);

    /// <summary>Whether a player who has seen and owned everything may meet it.</summary>
    internal static bool MayEverBeDrawn(CharacterDefinition kind) => !BattleController.IsShapeless(kind);

    static BattleDefinition MakeBattle(CharacterName doorType, bool isHard)
    {
        NPCDefinition door = GameManager.instance.npcDatabase.GetNPCDefByType(doorType)!;
        return new(BattleType.Challenge)
        {
            enemyName = door.displayName,
            enemyDefeatedMsg = door.name,
            enemyCharacterName = doorType,
            enemyTeam = GetRandomEnemyCharacters(isHard),
        };
    }

    /// <summary>None stands for any class.</summary>
    static CharacterClass ClassAgainst(List<Character> otherTeam, int place)
    {
        if (place > 1 || place >= otherTeam.Count) return CharacterClass.None;
        var table = place == 0 ? AbilityScript.classStrengths : AbilityScript.classWeaknesses;
        return table.GetValueOrDefault(otherTeam[place].characterClass, CharacterClass.None);
    }

    /// <summary>Where no kind fits, it first does without the class, and then takes one that the team has already.</summary>
    static CharacterDefinition? DrawKind(CharacterClass wanted, List<Character> team)
    {
        List<CharacterDefinition> allowed =
            GameManager.instance.characterDatabase.characters.FindAll(kind => kind.canUseInBattle && CharacterAllowed(kind));
        List<CharacterDefinition> unused = allowed.FindAll(kind => !team.Exists(figure => figure.characterDefinition == kind));
        return unused.FindAll(kind => wanted == CharacterClass.None || kind.characterClass == wanted).GetRandomItem()
            ?? unused.GetRandomItem()
            ?? allowed.GetRandomItem();
    }

    static Character RollEasy(CharacterDefinition kind, int lowestLevel, int topLevel) =>
        new(CharacterRoller.RollCharacterData(kind, -1, kind.uid, Random.Range(lowestLevel, topLevel)));

    static Character RollHard(CharacterDefinition kind) =>
        new(CharacterRoller.RollCharacterDataChallengeMode(kind, -1, kind.uid, HardLevel, hardMode: true))
        {
            shinyRank = Character.MaxShinyRank,
            hitPointsTempIncrease = Random.Range(Database.minHardModeHitPointsIncrease, Database.maxHardModeHitPointsIncrease),
            attackTempIncrease = Random.Range(Database.minHardModeAttackIncrease, Database.maxHardModeAttackIncrease),
        };
}
