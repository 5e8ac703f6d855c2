/*
 * Tests a tournament from the ladder to the way home: rounds of battle or tofu, wounds that last,
 * rewards, defeat and leaving early. Open hands a made-up cup to TournamentController and loads
 * its scene; StartBattle goes on to the fight, and Win plays it out until the ladder is back.
 * Rounds are listed from the final down, so the last one passed to Open is played first. The party
 * is healed when the cup opens and when it ends, so wounds that a test needs must be set in
 * between.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Modes;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Modes;

public sealed class TournamentTests : PlayerTest
{
    const string City = "Test/Empty", Cup = "TestCup";
    const int Accessory = 101;

    /// <summary>
    /// Fills the party with the kinds 0, 1, 2 and so on, which the reward tests rely on: kind 0 is
    /// already owned and kind 7 is not. The city is where each way out of the tournament leads.
    /// </summary>
    public TournamentTests()
    {
        for (int kind = 0; !Player.isActivePartyFull; kind++)
            Player.AddToParty(AddRolledFigure(GameManager.instance.characterDatabase.GetCharacter(kind)!, level: 10));
        CityController.previousCityScene = City;
    }

    static TournamentController Ladder => TournamentController.instance!;
    static List<Character> Party => Player.activeParty;
    /// <summary>
    /// A fallen figure has 0 health, so it makes this false as well.
    /// </summary>
    static bool IsPartyWhole => Party.TrueForAll(figure => figure.hitPoints == figure.maxHitPoints);

    [Fact]
    public void Three_rounds_are_climbed_from_the_bottom_with_the_wounds_of_the_last_and_each_accessory_once()
    {
        Player.AddAccessory(Accessory);
        Player.AddToEquippedAccessories(Accessory);
        // This wound is from before the tournament, and opening the cup has to heal it.
        Party[0].hitPoints = 1;
        Open(Battle(opponent: 1), Battle(opponent: 2), Battle(opponent: 3));
        AwaitChoice();
        Assert.True(IsPartyWhole);
        Assert.Equal((602, -352), (Ladder.scrollableArea.ContentLength, Ladder.playerPortrait.Object.LocalPosition.Y));
        // The portraits run from the champion at the top to the first opponent at the bottom, in
        // the order of the rounds.
        Assert.Equal(["Idle_Pre_Champ", "Idle_Pre", "Idle"], Poses());

        // The first fight is against the last round in the list, opponent 3.
        Assert.Equal("vessin", StartBattle(Accessory).enemyGUID);
        (Party[0].hitPoints, Party[5].hitPoints) = (7, 0);
        Win();
        Game.RunUntil(() => Ladder.playerPortrait.Object.LocalPosition.Y > -352);
        // The player's portrait climbs one step of 100, from -352 to -252. The clock starts when
        // it first moves, so the wait before that isn't counted.
        Assert.Equal(0.85, SecondsUntil(() => Ladder.playerPortrait.Object.LocalPosition.Y == -252), 0.04);
        AwaitChoice();
        // The beaten opponent lies at the bottom, the next one is now awake, and the champion
        // still waits.
        Assert.Equal(["Idle_Pre_Champ", "Idle", "Lose_Idle"], Poses());
        Assert.Equal([Accessory], TournamentTracker.usedAccessories);

        Assert.Equal("tarnex", StartBattle().enemyGUID);
        // Nothing is healed between rounds: the wounded figure starts the second fight still below
        // half, and the fallen one stays down.
        Assert.True(Party[0].hitPoints < Party[0].maxHitPoints / 2 && Party[5].isDead);
        Win();
        // Two wins out of three must not count as the cup.
        Assert.False(Player.HasCompletedTournament(Cup));
        Assert.Equal("pelmot", StartBattle().enemyGUID);
    }

    [Fact]
    public void A_tap_ends_the_scroll_down_the_ladder()
    {
        // Seven rounds make a ladder too long for the screen, so there is something to scroll.
        Open([.. Enumerable.Range(0, 7).Select(_ => Battle())]);
        Game.RunUntil(() => Ladder.scrollableArea.Value > 0.1f);
        Game.Tap(Vector2.Zero);
        // The tap has to jump to the end at once: scrolled all the way, the player's portrait at
        // full size, and the first opponent about to be revealed.
        Assert.Equal((1, Vector3.One), (Ladder.scrollableArea.Value, Ladder.playerPortrait.Object.LocalScale));
        Assert.Equal("Reveal", Poses()[^1]);
    }

    /// <param name="isForced">By a developer.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void The_champion_gets_each_figure_out_of_its_box_and_goes_home_healed_with_one_record(bool isForced)
    {
        // Two are needed, so one win leaves the mission open and its count readable. A win
        // recorded twice would show as 2.
        Mission mission = AddMission(new() { uid = 9000, type = MissionType.Side, targetMsg = Cup, amountNeeded = 2 });
        Player.AddMission(mission.uid);
        Open(Battle());
        if (isForced) AwaitChoice();
        else StartBattle();
        // Set after the tournament has healed the party, so that the full health at the end must
        // come from going home.
        Party[0].hitPoints = 3;
        if (isForced) Ladder.ForceWinTournament();
        else Win();
        // Two figures are won. Kind 7 is new to the player, while kind 0 is in the party already
        // and must not be announced as new.
        foreach (bool isNew in (bool[])[true, false])
        {
            Game.RunUntil(() => Ladder.figureReveal.waitToOpenBox);
            Assert.Equal(isNew, Ladder.figureReveal.newFigureBacking.IsActive);
            Game.Tap(Vector2.Zero);
            Game.TapWhenThere("Onward");
        }
        Game.RunUntil(() => Scenes.ActiveName == City);

        // The first six are the party from the constructor, so what follows are the rewards with
        // the levels from the definition.
        Assert.Equal([(7, 4), (0, 2)], Player.characters.Skip(6).Select(figure => (figure.characterDefinition.uid, figure.level)));
        Assert.Equal(Cup, Assert.Single(Player.completedTournaments).tournamentName);
        Assert.Equal(1, Player.GetMissionData(mission.uid)!.currentAmount);
        Assert.True(AchievementsDatabase.IsAchievementUnlocked("PV2_PIMBLEMEANIES"));
        Assert.False(AchievementsDatabase.IsAchievementUnlocked("PV2_LEAGUEOFCUTENESS"));
        Assert.True(IsPartyWhole && !TournamentTracker.isTournamentActive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_game_over_the_won_final_costs_nothing_but_a_developer_gets_no_record(bool isDeveloper)
    {
        // Has to be set before the scene is loaded by Open.
        TournamentController.isDebugTournament = isDeveloper;
        Open(Battle());
        StartBattle();
        // Stops at the moment when the result is known, before the ladder can hand anything out.
        // Restarting here must still leave both figures with the player, 6 + 2 = 8, but a record
        // only if no developer was at work.
        Game.RunUntil(() => Game.FightUnfairly() && BattleController.battleResult is not null);
        Restart();
        Assert.Equal((8, !isDeveloper), (Player.characters.Count, Player.HasCompletedTournament(Cup)));
    }

    [Fact]
    public void A_lost_battle_ends_the_tournament_with_nothing_but_advice()
    {
        // The lowest window that the game fills.
        Game.Resize(720, 960);
        Open([.. Enumerable.Range(0, 7).Select(_ => Battle())]);
        StartBattle();
        BattleController battle = BattleController.instance!;
        // Strikes down all six and not only the team, so nobody is left to carry on.
        Party.ForEach(figure => figure.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true)));
        battle.CheckCharacterDeath();
        Game.RunUntil(() => battle.battleEnded);
        Assert.Equal(2, SecondsUntil(() => LoadingScreenCover.isActive), 0.05);
        Game.RunUntil(() => Ladder is { playerPortrait: { } hero } && hero.animator.IsName("Lose"));
        Game.Run(2);
        Bounds advice = Ladder.playerPortrait.Object.GetComponentsBelow<Label>().Find(label => label.Key == "TOURNY_AGAIN")!.Bounds;
        // The lower edge of the advice must lie above the bottom of the picture, or a low window
        // would cut it off.
        Assert.True(advice.Min.Y > GUICamera.instance!.anchorLowerCenter.Position.Y);
        Game.RunUntil(() => Scenes.ActiveName == City);
        Assert.True(IsPartyWhole && !TournamentTracker.isTournamentActive);
        Assert.Equal((6, 0), (Player.characters.Count, Player.completedTournaments.Count));
    }

    [Fact]
    public void Whoever_wants_to_leave_is_asked_first()
    {
        Open(Battle());
        AwaitChoice();
        // The wound shows whether the party was healed, which may happen only after "Confirm".
        Party[0].hitPoints = 3;
        foreach (string answer in (string[])["Cancel", "Confirm"])
        {
            // Runs before each answer, so on the second pass it proves that "Cancel" has ended
            // nothing.
            Assert.True(TournamentTracker.isTournamentActive && !IsPartyWhole);
            Game.PressKey(Key.Escape);
            Game.Run(1);
            Game.Tap(answer);
            Game.Run(1);
        }
        Game.RunUntil(() => Scenes.ActiveName == City);
        Assert.True(IsPartyWhole && !TournamentTracker.isTournamentActive);
    }

    [Fact]
    public void A_heal_counts_up_on_a_living_figure_that_the_player_chooses()
    {
        StopTofuOn(TournamentTofuType.SingleHeal);
        // Arrows are shown on all slots, even on that of the fallen figure, but a tap on that one
        // must do nothing.
        Assert.All(Ladder.mySquad.slots, slot => Assert.True(slot.arrowGrp.IsActive));
        Game.Tap("Party1");
        Game.Run(1);
        Game.Tap("Party2");
        // The health runs from 5 up to 5 + 7 = 12. Catching it at 7 on the way shows that it
        // counts up, and the rest takes about half a second.
        Game.RunUntil(() => Party[1].hitPoints == 7);
        Assert.Equal(0.5, SecondsUntil(() => Party[1].hitPoints == 12), 0.1);
        AwaitChoice();
        Assert.Equal([0, 12, 5], Party.Take(3).Select(figure => figure.hitPoints));
    }

    [Fact]
    public void A_team_heal_leaves_the_fallen_lying()
    {
        StopTofuOn(TournamentTofuType.TeamHeal);
        AwaitChoice();
        // The figure with 0 gets nothing, those with 5 reach 12, and one that was whole doesn't go
        // above its maximum.
        Assert.Equal([0, 12, 12, Party[3].maxHitPoints], Party.Take(4).Select(figure => figure.hitPoints));
    }

    [Fact]
    public void A_revive_is_only_for_the_fallen()
    {
        StopTofuOn(TournamentTofuType.Revive);
        Assert.Same(Party[0], Assert.Single(Ladder.mySquad.slots, slot => slot.arrowGrp.IsActive).character);
        // The first tap is on a living figure and must not use up the tofu. The second brings the
        // fallen one back with full health.
        Game.Tap("Party2");
        Game.Tap("Party1");
        AwaitChoice();
        Assert.Equal([Party[0].maxHitPoints, 5], Party.Take(2).Select(figure => figure.hitPoints));
    }

    [Fact]
    public void Spice_and_a_rule_hold_for_the_next_battle_only()
    {
        // Played from the end of the list: first the spicy tofu, then the battle with a rule, then
        // a plain one. Both the bonus of 7 and the rule must be gone by that last battle.
        Open(Battle(), new() { figures = Battle().figures, challengesOn = true, challengesIncluded = [0] }, Tofu(TournamentTofuType.Spicy));
        StopRoulette();
        Game.Tap(Vector2.Zero);
        Assert.Equal(7, StartBattle().startingAttackBonus);
        Assert.True(ChallengeModeManager.isChallengeModeActive && ChallengeModeManager.isNonKVChallenge);
        Win();
        Assert.Equal(0, StartBattle().startingAttackBonus);
        Assert.False(ChallengeModeManager.isChallengeModeActive);
    }

    [Fact]
    public void The_tofu_can_be_stopped_after_the_window_was_put_away()
    {
        Open(Battle(), Tofu(TournamentTofuType.TeamHeal));
        // The time away must not leave the roulette unable to start or to take the tap.
        Game.Minimize(1);
        StopRoulette();
    }

    [Fact]
    public void Leaving_before_the_wheel_opens_ends_the_tournament_and_its_rule()
    {
        Open(new TournamentRound { opponentNPCIndex = 1, figures = Battle().figures, challengesOn = true, challengesIncluded = [0] });
        AwaitChoice();
        Game.Tap("Next");
        Game.RunUntil(() => PreBattleController.Instance && !LoadingScreenCover.isActive);
        // Leaves from the screen before the battle, where the rule is already prepared but its
        // wheel hasn't opened. The flags at the end must be clear, or the next battle elsewhere
        // would get the rule.
        PreBattleController.Instance!.HandleExitClick();
        Game.Run(1);
        Game.Tap("Confirm");
        Game.RunUntil(() => Scenes.ActiveName == City);
        Assert.False(TournamentTracker.isTournamentActive || ChallengeModeManager.challengeModeDirty || ChallengeModeManager.useTestMode);
    }

    [Fact]
    public void A_box_with_nothing_to_offer_is_passed()
    {
        // Nobody has fallen and the box holds only a revive, so it has nothing to give. The
        // tournament must go on to the battle at index 0 and not wait for a choice.
        Open(Battle(), Tofu(TournamentTofuType.Revive));
        StopRoulette();
        AwaitChoice();
        Assert.Equal(0, TournamentTracker.currentRoundIndex);
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 3)]
    public void Tofu_is_drawn_with_both_ends_of_its_range_and_revives_only_when_somebody_has_fallen(bool mayRevive, int kinds)
    {
        // Four rows left at their defaults, one for each kind of tofu, with amounts from 5 to 10.
        // Three hundred draws are enough for both ends of that range to turn up.
        TournamentRound round = new() { tofuData = [new(), new(), new(), new()] };
        var draws = Enumerable.Range(0, 300).Select(_ => round.DrawTofu(mayRevive)!.Value).ToList();
        Assert.Equal(kinds, draws.DistinctBy(draw => draw.type).Count());
        Assert.Equal(mayRevive, draws.Exists(draw => draw.type == TournamentTofuType.Revive));
        Assert.Equal((5, 10), (draws.Min(draw => draw.amount), draws.Max(draw => draw.amount)));
    }

    [Fact]
    public void An_opponent_brings_the_same_team_each_time_and_leaves_the_dice_alone()
    {
        TournamentRound round = new() { figures = [new() { characterUID = 1, level = 15 }, new() { characterUID = 2, hitPoints = 9 }] };
        var teams = Enumerable.Range(0, 5).Select(seed =>
        {
            // Each pass starts with other dice. The team must come out the same all the same, and
            // the state of the dice must not move while it is made.
            Game.Seed(seed);
            ulong dice = Game.World.Dice.State;
            List<Character> team = round.MakeTeam();
            // A health given in the round is taken as it is, here 9; the first figure has none
            // given and gets its own.
            Assert.Equal((dice, 9), (Game.World.Dice.State, team[1].baseHitPoints));
            return (team[0].baseHitPoints, team[0].baseAttack, team[0].baseLuck, team[0].baseDodge);
        });
        // Select is lazy, so the passes above, with their checks, run only here.
        Assert.True(Assert.Single(teams.Distinct()).baseHitPoints > 20);
    }

    static TournamentRound Battle(int opponent = 1) => new() { opponentNPCIndex = opponent, figures = [new() { characterUID = 1 }] };

    /// <summary>A round that offers only that kind of tofu, always 7 strong.</summary>
    static TournamentRound Tofu(TournamentTofuType type) => new()
    {
        type = TournamentRoundType.Tofu,
        tofuData =
        [
            .. Enum.GetValues<TournamentTofuType>()
                .Select(row => new TournamentTofuData { weight = row == type ? 1 : 0, minValue = 7, maxValue = 7 }),
        ],
    };

    static List<string> Poses() => Ladder.enemyPortraits.ConvertAll(portrait => portrait.portraitAnimator.CurrentState);

    /// <summary>
    /// The definition must be in place before the scene loads. The short run lets the scene start
    /// without using up the scroll and the reveal that some tests want to catch.
    /// </summary>
    void Open(params List<TournamentRound> rounds)
    {
        TournamentController.initDefinition = new()
        {
            tournamentName = Cup, rounds = rounds, achievementReward = "PV2_PIMBLEMEANIES",
            figureRewards = [new(7) { characterLvl = 4 }, new(0) { characterLvl = 2 }],
        };
        Game.Load("Tournament");
        Game.Run(0.2f);
    }

    /// <summary>
    /// The button can be used only when the ladder has finished its show and any tofu is dealt
    /// with.
    /// </summary>
    void AwaitChoice() => Game.RunUntil(() => Ladder.nextButton.IsActiveAndEnabled);

    /// <summary>The first figure has fallen, and the next two have 5 health left.</summary>
    void StopTofuOn(TournamentTofuType type)
    {
        // Opening heals the party, so the wounds are set after it and before the roulette stops.
        Open(Battle(), Tofu(type));
        (Party[0].hitPoints, Party[1].hitPoints, Party[2].hitPoints) = (0, 5, 5);
        StopRoulette();
    }

    void StopRoulette()
    {
        // The sound of the roulette is the sign that it turns. A tap must silence it at once, and
        // two seconds more let the result show.
        Game.RunUntil(() => WXAudioManager.instance!.IsPlaying("roulette"));
        Game.Tap(Vector2.Zero);
        Assert.False(WXAudioManager.instance!.IsPlaying("roulette"));
        Game.Run(2);
    }

    BattleDefinition StartBattle(int accessory = -1)
    {
        AwaitChoice();
        // Taps twice in a row, because an impatient player must not start the battle twice.
        Game.DoubleTap(Game.Find("Next"));
        Game.RunUntil(() => PreBattleController.Instance);
        Game.FightUnfairly(accessory);
        Game.RunUntil(() => BattleController.instance is { battleStarted: true }, atMost: 20);
        return BattleController.battleDefinition!;
    }

    /// <summary>
    /// Each check fights on a little. It ends when there is nothing left to fight and the ladder
    /// has its portrait again, which is also true after the final.
    /// </summary>
    void Win() => Game.RunUntil(() => !Game.FightUnfairly() && Ladder is { playerPortrait: not null }, atMost: 60);

    /// <summary>
    /// Time is looked at once per frame, so the result can be a frame too long, and those who
    /// compare it need some tolerance.
    /// </summary>
    double SecondsUntil(Func<bool> isMet)
    {
        double start = Time.Now;
        Game.RunUntil(isMet);
        return Time.Now - start;
    }
}
