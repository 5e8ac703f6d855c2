using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

/// <summary>The computer against itself. Teams, arena and all that happens come from the seed alone.</summary>
sealed class RandomBattle(int seed)
{
    const int LongestInSeconds = 600, MostFigures = 3, HighestShinyRank = 3;

    readonly List<string> _course = [];
    readonly List<string> _uses = [];

    /// <summary>What has happened so far, each with its frame.</summary>
    public IReadOnlyList<string> Course => _course;
    /// <summary>The figure's name and the ability's, for each ability that took effect.</summary>
    public IReadOnlyList<string> Uses => _uses;

    public void Play()
    {
        using var game = new GameDriver(typeof(Character).Assembly);
        game.Seed(seed);
        BattleController.battleDefinition = new(BattleType.Normal)
        {
            playerTeamOverride = RollTeam(), enemyTeam = RollTeam(), arenaUID = GameManager.instance.battleArenaDatabase.GetRandomArena()!.uid,
        };
        game.Load("Battle");
        BattleController controller = BattleController.instance!;
        controller.playerActionMeter.Object.AddComponent<PlayerAI>();
        Watch(controller.playerSide);
        Watch(controller.enemySide);

        game.RunUntil(() => BattleController.battleResult is not null, LongestInSeconds);
        Note($"victory {BattleController.battleResult!.isVictory}, dice {Random.State}");
        // Into the results.
        game.Run(3);
        AssertNothingLasts(controller.playerSide);
        AssertNothingLasts(controller.enemySide);
    }

    static List<Character> RollTeam()
    {
        List<CharacterDefinition> kinds = [.. GameManager.instance.characterDatabase.characters];
        int size = Random.Range(1, MostFigures + 1);
        return [.. Enumerable.Range(1, size).Select(uid => RollFigure(uid, kinds))];
    }

    static Character RollFigure(int uid, List<CharacterDefinition> kinds)
    {
        CharacterDefinition kind = kinds.GetRandomItem()!;
        kinds.Remove(kind);
        CharacterData data = CharacterRoller.RollCharacterData(kind, uid, kind.uid, Random.Range(1, kind.levelTable.maxLevel + 1));
        data.shinyRank = Random.Range(0, HighestShinyRank + 1);
        data.modChipUID = GameManager.instance.itemDatabase.modChips.GetRandomItem()!.uid;
        return new(data);
    }

    void Watch(BattleSide side)
    {
        side.meter.AbilityUsed += (_, figure, ability) =>
        {
            Note($"{figure.characterDefinition.characterName} uses {ability.abilityNameKey} against {Health(side.other)}");
            if (ability.numChargesRequired <= 0) Count(figure, ability);
        };
        side.meter.AbilityChargeUpdated += (figure, ability, charges) =>
        {
            if (charges == ability.numChargesRequired) Count(figure, ability);
        };
        side.portraits.CharacterChanged += figure => Note($"{figure.characterDefinition.characterName} takes over, of {Health(side)}");
    }

    void Count(Character figure, AbilityData ability) => _uses.AddRange([figure.characterDefinition.characterName, ability.abilityNameKey]);
    void Note(string what) => _course.Add($"{Time.Frame}: {what}");
    static string Health(BattleSide side) => string.Join('+', side.party.Select(figure => figure.hitPoints));

    /// <summary>Effects and chips take back all that they gave.</summary>
    static void AssertNothingLasts(BattleSide side)
    {
        ActionMeter meter = side.meter;
        Assert.Empty(meter.statusEffects);
        Assert.Equal((0, 1, 1), (meter.fillSpeedBonus, MathF.Round(meter.fillSpeedModifier, 3), meter.maxScaleFactor));
        foreach (Character figure in side.party)
        {
            Assert.Empty(figure.statusEffects);
            Assert.Equal((0, 0, 0), (figure.tempAttackBonus, figure.tempLuckBonus, figure.tempDodgeBonus));
            Assert.Equal((1, 1, 1), (MathF.Round(figure.attackModifier, 3), MathF.Round(figure.luckModifier, 3), MathF.Round(figure.dodgeModifier, 3)));
        }
    }
}
