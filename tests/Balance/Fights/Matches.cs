using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Balance;

/// <summary>Who meets whom. They need a running game, and draw from its dice.</summary>
static class Matches
{
    public const int TeamSize = Player.MostInTeam;
    const int EasyDoorLevel = 10, HardDoorLevel = 20, HardDoorShinyRank = 3;

    static GameManager Tables => GameManager.instance;

    /// <summary>From the easiest to the hardest.</summary>
    public static List<(string Name, BattleConfiguration Battle)> Rivals => [..
        from person in Resources.Load<SceneObject>("Prefabs/City/Maravel/MaravelRivals")!.GetComponentsBelow<CityEntityNPC>(inactiveToo: true)
        let battle = person.states[0].battleConfig
        where battle.figures.Length > 0
        orderby battle.xpReward
        select (person.Object.Name, battle)];

    /// <summary>A team as many have it after the first hour, which has picked its rewards blindly.</summary>
    public static BattleDefinition InTheStreet(string rivalName, int level)
    {
        BattleConfiguration rival = Rivals.Single(one => one.Name == rivalName).Battle;
        List<CharacterDefinition> kinds = [.. new[] { 0, 1, 4 }.Select(uid => Tables.characterDatabase.GetCharacter(uid)!)];
        var battle = new BattleDefinition(BattleType.Normal)
        {
            playerTeamOverride = Team(kinds, level),
            enemyTeam = TeamOf(rival),
            enemyAccessoryUID = rival.equippedAccessoryUID,
        };
        battle.SetPlayerBonus(Tables.teamStatBonusDatabase.GetBonusResult(battle.playerTeamOverride));
        return battle;
    }

    /// <summary>A grown figure without any company.</summary>
    public static BattleDefinition AgainstTheLast(string kindName)
    {
        CharacterDefinition kind = Tables.characterDatabase.characters.Single(one => one.characterName == kindName);
        BattleConfiguration last = Resources.Load<SceneObject>("Prefabs/City/Maravel/MaravelStory")!
            .GetComponentsBelow<CityEntityNPC>(inactiveToo: true).Single(person => person.npcGuid == "mrtobbin")
            .states.First(role => role.hasFigures).battleConfig;
        return new(BattleType.Normal)
        {
            playerTeamOverride = Team([kind], kind.levelTable.maxLevel),
            enemyTeam = TeamOf(last),
        };
    }

    /// <summary>Any three against any other three, each side with some accessory.</summary>
    /// <param name="isReadable">Each of the opponents has a cast, a channel or a guard.</param>
    public static BattleDefinition AmongAllKinds(int level, bool isReadable = false)
    {
        List<CharacterDefinition> kinds = ShuffledKinds();
        List<AccessoryItemDefinition> accessories = [.. Tables.itemDatabase.accessories];
        return new(BattleType.Normal)
        {
            playerTeamOverride = Team(kinds.Take(TeamSize), level),
            enemyTeam = Team(kinds.Skip(TeamSize).Where(kind => !isReadable || CanBeRead(kind)).Take(TeamSize), level),
            accessoryUID = accessories.GetRandomItem()!.uid,
            enemyAccessoryUID = accessories.GetRandomItem()!.uid,
        };
    }

    /// <summary>Any three with some accessory: of the easy door's middle level, or grown up and shiny for the hard one.</summary>
    public static BattleDefinition InTheClub(ChallengeModeType ruleType, bool isHard)
    {
        BattleDefinition battle = isHard
            ? ChallengeModeBattleRandomizor.GetBattleDefinitionForHardMode()
            : ChallengeModeBattleRandomizor.GetBattleDefinitionForEasyMode();
        battle.playerTeamOverride = Party(isHard ? HardDoorLevel : EasyDoorLevel)[..TeamSize];
        if (isHard)
            foreach (Character figure in battle.playerTeamOverride) figure.shinyRank = HardDoorShinyRank;
        battle.accessoryUID = Tables.itemDatabase.accessories.ToList().GetRandomItem()!.uid;

        ChallengeModeManager.PrepareHubChallenge(isHard);
        if (Tables.challengeModeDatabase.GetItem(ruleType) is { } rule) ChallengeModeManager.ChooseRule(rule);
        if (ruleType == ChallengeModeType.BossFight) BossFightRule.LeaveOnlyBoss(battle, ChallengeModeManager.currentModeValues!);
        battle.SetPlayerBonus(Tables.teamStatBonusDatabase.GetBonusResult(battle.playerTeamOverride));
        return battle;
    }

    /// <summary>Any six that can be had in a shop or as a prize.</summary>
    public static List<Character> Party(int level) => Team(ShuffledKinds().Where(kind => !kind.isSecret).Take(Player.MostInParty), level);

    static List<CharacterDefinition> ShuffledKinds() =>
        [.. Tables.characterDatabase.characters.Where(kind => kind is { canUseInBattle: true, isActive: true }).OrderBy(_ => Random.Value)];

    static bool CanBeRead(CharacterDefinition kind) =>
        kind.abilitySlots.Exists(slot => SimulatedPlayer.CanBeRead(Tables.abilityDatabase.GetAbility(slot.abilityId)!));

    /// <summary>The most health that a figure of theirs takes at once, without luck or help.</summary>
    public static int HardestBlow(BattleConfiguration opponent) => (
        from data in opponent.figures
        let figure = new Character(0, data.WithStats(seed: 0))
        from ability in figure.abilities
        where ability.type == AbilityType.Attack
        select VYGAbilityCalculator.CalculateDamage(
            ability, figure, figure.GetAbilityPosition(ability), useAttackStat: true, useAttackModifier: true, useTempBonus: false,
            figure.IsAbilityShiny(ability), useRangedIntValue2: false, minDamage: 0)).Max();

    static List<Character> TeamOf(BattleConfiguration opponent) =>
        [.. opponent.DrawTeam().Select((figure, uid) => new Character(uid, figure))];

    static List<Character> Team(IEnumerable<CharacterDefinition> kinds, int level) =>
        [.. kinds.Select((kind, place) => new Character(CharacterRoller.RollCharacterData(kind, place + 1, kind.uid, level)))];
}
