/*
 * Starts the Battle scene through a GameDriver and checks the state a fight begins in: who stands
 * there, when each figure appears, what a tap on the word GO brings and which wounds are carried
 * over. A test sets the static BattleController.battleDefinition where it needs special teams,
 * loads the scene, and then either waits for battleStarted through Start or steps through the
 * countdown itself.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

public sealed class BattleStartTests : IDisposable
{
    readonly GameDriver _game = new(typeof(Character).Assembly);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Reads the database through GameManager.instance, so the driver in _game has to exist before
    /// this is called. The result has uid 1 whatever its kind.
    /// </summary>
    static Character Figure(int kind) => new(1, GameManager.instance.characterDatabase.GetCharacter(kind)!);

    BattleController Start(BattleDefinition? definition)
    {
        // The definition has to be in place before the load, since the scene sets up its teams
        // from it. Null is allowed and gives three figures on each side.
        BattleController.battleDefinition = definition;
        _game.Load("Battle");
        _game.RunUntil(() => BattleController.instance is { battleStarted: true }, atMost: 30);
        return BattleController.instance!;
    }

    [Fact]
    public void The_scene_can_be_the_first_one()
    {
        BattleController battle = Start(null);
        Assert.Equal((3, 3), (battle.playerParty.Count, battle.enemyParty.Count));
        Assert.All(battle.playerParty.Concat(battle.enemyParty), figure => Assert.Equal(figure.maxHitPoints, figure.hitPoints));
    }

    [Fact]
    public void The_team_appears_one_by_one_and_nobody_acts_before_go()
    {
        _game.Load("Battle");
        BattleController battle = BattleController.instance!;
        var swappedIn = new List<Character>();
        battle.CharacterSwappedIn += swappedIn.Add;
        var appearances = new Dictionary<Character, double>();
        while (!battle.battleStarted)
        {
            // Checked before each step, so a meter that moves or portraits that can be used for
            // even one frame of the countdown make the test fail.
            Assert.Equal((0, false), (battle.playerActionMeter.progress, battle.playerPortraits.isEnabled && battle.playerPortraits.Object.IsActive));
            // TryAdd keeps the time at which a figure was first seen active and ignores the later
            // frames.
            foreach (BattleCharacter model in SceneObject.FindComponents<BattleCharacter>())
                if (model is { character: { } figure, Object.ActiveInHierarchy: true }) appearances.TryAdd(figure, Time.Now);
            _game.Step();
        }
        double first = appearances[battle.playerParty[0]];
        // Times count from the first figure, so the three come half a second apart. Rounding to a
        // tenth absorbs the length of a frame.
        Assert.Equal([0, 0.5, 1], battle.playerParty.Select(figure => Math.Round(appearances[figure] - first, 1)));
        Assert.Equal([battle.playerParty[0], battle.enemyParty[0]], swappedIn);
    }

    [Theory]
    [InlineData(true, 0.4f)]
    [InlineData(false, 0)]
    public void Only_the_wearer_of_fresh_batteries_gets_a_head_start_for_a_tap_on_go(bool isPlayers, float expected)
    {
        const int FreshBatteries = 16, Parasol = 100;
        Character figure = Figure(0), enemy = Figure(1);
        (isPlayers ? figure : enemy).modChipSlot.Insert((ModChipDefinition)GameManager.instance.itemDatabase.GetItem(FreshBatteries)!);
        BattleController.battleDefinition = new(BattleType.Normal)
        {
            playerTeamOverride = [figure], enemyTeam = [enemy], accessoryUID = Parasol, enemyAccessoryUID = Parasol,
        };
        _game.Load("Battle");
        BattleController battle = BattleController.instance!;
        // The tap counts only while GO is showing, so the test stops at that text and not at
        // battleStarted, which comes later.
        _game.RunUntil(() => battle.battleCountdown.numberText.Text == Texts.Get("GO"), atMost: 30);
        _game.Tap(Vector2.Zero);
        _game.RunUntil(() => battle.battleStarted);
        Assert.Equal(expected, battle.playerActionMeter.progress, 0.01f);
        // The wearer's accessory button starts a quarter full and the other side's stays empty.
        // When the enemy wears the chip, the player's tap leaves the player's meter at 0.
        Assert.Equal((isPlayers ? 0.25f : 0, isPlayers ? 0 : 0.25f),
            (battle.playerAccessoryButton.currentFillAmount, battle.enemyAccessoryButton.currentFillAmount));
    }

    [Fact]
    public void Tournaments_go_on_with_the_wounds_of_the_last_round()
    {
        Character wounded = Figure(0);
        wounded.hitPoints = 10;
        Start(new(BattleType.Tournament)
        {
            playerTeamOverride = [wounded], enemyTeam = [Figure(1)],
            playerCharactersTeamBoosted = [wounded], playerStatTeamBoosted = CharacterStatType.HitPoints, playerStatTeamBoostAmount = 5,
        });
        // 10 hit points left from before plus the team boost of 5 make 15. A start that healed the
        // figure would end at its maximum instead.
        Assert.Equal(15, wounded.hitPoints);
    }

    [Fact]
    public void The_computer_plays_for_an_opponent_who_has_left()
    {
        BattleController battle = Start(new(BattleType.Pvp)
        {
            playerAIType = PlayerAIType.Network, playerTeamOverride = [Figure(0)], enemyTeam = [Figure(1)],
        });
        Assert.IsNotType<PlayerAI_Network>(battle.enemyActionMeter.GetComponent<PlayerAI>());
        _game.Run(1);
        Assert.True(battle.playerActionMeter.progress > 0);
    }
}
