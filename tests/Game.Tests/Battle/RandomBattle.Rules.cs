using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;

namespace Figwick.Game.Tests.Battle;

// Some battles are fought under a rule, each rule in its turn.
sealed partial class RandomBattle
{
    /// <summary>One battle in so many is fought under a rule.</summary>
    const int RuledBattles = 3;

    /// <summary>Each counts as used whenever it is seen at work.</summary>
    public static readonly (ChallengeModeType Type, string Level)[] Rules =
    [
        .. from level in (string[])["easy", "hard"]
           from type in Enum.GetValues<ChallengeModeType>()
           where type != ChallengeModeType.None
           select (type, level),
    ];

    (ChallengeModeType Type, string Level)? _rule;

    void ChooseRule()
    {
        if (seed % RuledBattles != 1) return;
        // The rules are shifted by one after each round. Otherwise the battles that the player leaves early would always have the same
        // rules.
        int turn = seed / RuledBattles;
        (ChallengeModeType type, string level) = Rules[(turn + turn / Rules.Length) % Rules.Length];
        _rule = (type, level);
        Note($"under {_rule}");
        ChallengeModeDefinition definition = GameManager.instance.challengeModeDatabase.GetItem(type)!;
        ChallengeModeManager.PrepareForcedChallenge(definition);
        ChallengeModeManager.challengeModeHard = level == "hard";
        ChallengeModeManager.ChooseRule(definition);
    }

    void WatchRule(BattleController battle)
    {
        if (_rule is { } rule && battle.isBattleRunning && IsAtWork(rule.Type, battle)) _uses.Add(rule.ToString());
    }

    static bool IsAtWork(ChallengeModeType rule, BattleController battle)
    {
        BattleSide[] sides = [battle.playerSide, battle.enemySide];
        return rule switch
        {
            ChallengeModeType.ChatteringTeeth => sides.All(side => side.meter.HasStatusEffect<AttackDrone>()),
            ChallengeModeType.CrazyTofu => sides.All(HasTofu),
            ChallengeModeType.Waffles => sides.All(side => side.meter.HasStatusEffect<AbilityBlocker>()),
            ChallengeModeType.DanceParty => sides.All(side => side.meter.fillSpeedBonus == ChallengeModeManager.currentModeValues!.intValue1),
            ChallengeModeType.SkillChill => battle.playerParty.Exists(figure => figure.HasStatusEffect<CharacterAbilityBlocker>()),
            ChallengeModeType.HotPotato => sides.Any(side => side.meter.barEnd.GetComponentBelow<SelfDestruct>()),
            ChallengeModeType.FigFlipper => sides.Any(side => side.character.animator.IsName("swap out")),
            ChallengeModeType.BossFight => HasTofu(battle.enemySide),
            ChallengeModeType.KeepItClassy => battle.playerPortraitSwitcherTimer.Object.IsActive,
            // The surprise squad has done its work before the battle.
            _ => ChallengeModeManager.instance.rule is null,
        };

        static bool HasTofu(BattleSide side) =>
            BattleObjectManager.instance.GetAllObjects<TofuPickup>().Exists(tofu => tofu.isPlayerTofu == side.isPlayer);
    }

    /// <summary>The next battle is started without a word about rules.</summary>
    void AssertRuleIsOver(GameDriver game, BattleController battle)
    {
        if (_rule is null) return;
        Assert.False(SceneObject.FindComponent<HotPotato>() || battle && battle.playerPortraitSwitcherTimer.Object.IsActive);
        BattleController.battleDefinition = null;
        game.Load("Battle");
        game.RunUntil(() => BattleController.instance!.battleStarted);
        Assert.Null(ChallengeModeManager.instance.rule);
    }
}
