/*
 * Tests the way from a door to the battle: which rules the wheel offers, when it stops, and which
 * enemies and figures the chosen rule brings. Most of the tests load the PreBattle scene, either
 * through the hub or directly after setting a battle definition and a forced challenge, which must
 * both be in place before the scene loads. The chosen rule is then read from ChallengeModeManager
 * and the result from the screen, the next battle or the player's team. Others call the
 * randomizer, the list of offered rules or the content check without a scene.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests.Modes;

public sealed class ChallengeWheelTests : ChallengeTest
{
    static ChallengeRoulette Wheel => Challenges.Wheel!;
    static List<EnemyPortrait> Portraits => PreBattleController.Instance!.teamSelectScreen.enemyPortraits;
    /// <summary>
    /// A portrait counts as hidden only when picture, level and class all give nothing away.
    /// TrueForAll is also true of an empty list, so this says something only once the portraits
    /// exist.
    /// </summary>
    static bool AreEnemiesHidden => Portraits.TrueForAll(one => one is
        { portraitSprite.SpriteName: "icon_shadowcharacter", levelText.Text: "", classSprite.Visible: false });

    [Fact]
    public void The_enemies_are_hidden_until_the_wheel_stops_and_a_button_shows_the_rule_again()
    {
        EnterHub();
        Game.Tap("EasyDoor");
        Game.WaitForWheel();
        Game.Run(3);
        // While the wheel turns there is no way out by the exit button.
        Assert.True(AreEnemiesHidden && !Game.CanTap("Exit"));
        Assert.Equal(9, Wheel.rouletteSprite.spriteNames.Count);

        // Press and release are kept apart so that the time runs from the press itself. The rule
        // stays null until the wheel has stopped, which makes it the sign to wait for.
        Game.Press("Blocker");
        double tapped = Time.Now;
        Game.Release();
        Game.RunUntil(() => ChallengeModeManager.modeDefinition is not null);
        // The longest wait begins and ends with a frame.
        Assert.InRange(Time.Now - tapped, 0.1, 0.34);
        ChallengeModeDefinition rule = ChallengeModeManager.modeDefinition!;
        Game.Run(1);
        Game.CloseBanner();

        // Opens the wheel again to show the rule that was drawn. Icon and name must be those of
        // the rule itself, and Escape must give the button back.
        Game.Tap("RuleButton");
        Game.Run(2);
        Assert.Equal((rule.icon, Texts.Get(rule.challengeModeNameKey)), (Wheel.rouletteSprite.sprite!.Sprite, Wheel.challengeNameHeader.Text));
        Game.PressKey(Key.Escape);
        Game.RunUntil(() => Game.CanTap("RuleButton"));

        // The next wheel does without that rule, and the one after it has it again.
        Assert.DoesNotContain(rule, ChallengeRoulette.OfferRules(Rules));
        // OfferRules changes what is saved about resting rules, so the two calls stand for two
        // wheels and their order matters.
        Assert.Contains(rule, ChallengeRoulette.OfferRules(Rules));
    }

    [Fact]
    public void A_wheel_on_which_every_rule_would_rest_offers_them_all()
    {
        // A saved 0 puts a rule to rest for the next wheel. With all of them at rest nothing would
        // be left to draw, so the full list must come back, in the order of the database and still
        // without KeepItClassy.
        foreach (ChallengeModeDefinition rule in Rules.items) SaveUtility.SetInt($"CHALLENGE_ROULETTE_ID_{rule.uid}", 0);
        Assert.Equal(Rules.items.Where(rule => rule.challengeModeType != ChallengeModeType.KeepItClassy), ChallengeRoulette.OfferRules(Rules));
    }

    [Fact]
    public void A_pre_battle_that_is_left_before_its_wheel_leaves_none_for_the_next()
    {
        // Leaves the scene after a second, before the wheel has been played.
        ChallengeModeManager.PrepareForcedChallenge(Rules.items[0]);
        Game.Load("PreBattle");
        Game.Run(1);
        // The exit leads to the previous city, so there has to be one.
        CityController.previousCityScene = "Test/Empty";
        PreBattleController.Instance!.HandleExitClick();
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        // Nothing is prepared for this second visit. A wheel, hidden enemies or a set test mode
        // could therefore only be left over from the first.
        Game.Load("PreBattle");
        Game.Run(6);
        Assert.False(Game.CanTap("Blocker") || AreEnemiesHidden || ChallengeModeManager.useTestMode);
    }

    /// <summary>
    /// Six figures are in the party. With none fallen three are drawn, and with four fallen only
    /// the two survivors can be.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(4, 2)]
    public void The_blind_squad_is_drawn_from_those_who_may_fight_and_can_t_be_changed(int fallen, int drawn)
    {
        // The figures must fall before the scene loads, because the draw goes by their health.
        foreach (Character figure in Player.activeParty.Take(fallen)) figure.hitPoints = 0;
        PreBattleController.battleDefinition = ChallengeModeBattleRandomizor.GetBattleDefinitionForEasyMode();
        ChallengeModeManager.PrepareForcedChallenge(Rules.GetItem(ChallengeModeType.SurpriseSquad)!);
        Game.Load("PreBattle");
        Game.PassWheel();
        Character[] team = [.. Player.activeTeam];
        // Distinct comes before the count, so a figure that was drawn twice can't pass for two.
        Assert.Equal(drawn, team.Distinct().Count(figure => !figure.isDead));
        Assert.True(AreEnemiesHidden && !Game.CanTap("Slot6"));
        Assert.False(PreBattleController.Instance!.teamSelectScreen.choosePartyText.Visible);

        // The flick tries to throw a figure out of its place, and the team that enters the battle
        // must still be the one drawn, in the same order.
        Game.Flick(Game.Find("CenterArrow"), new(0, 150));
        Game.GoIntoChallenge();
        Assert.Equal(team, Player.activeTeam);
    }

    [Fact]
    public void Nobody_gets_into_the_blind_squad_by_being_put_down_before_the_wheel_stops()
    {
        PreBattleController.battleDefinition = ChallengeModeBattleRandomizor.GetBattleDefinitionForEasyMode();
        ChallengeModeManager.PrepareForcedChallenge(Rules.GetItem(ChallengeModeType.SurpriseSquad)!);
        Game.Load("PreBattle");
        Game.WaitForWheel();
        PreBattleController screen = SceneObject.FindComponent<PreBattleController>()!;
        Character early = Player.activeParty[0];
        // Puts the figure on the first arrow by code, at a time when the wheel is still turning
        // and no squad has been drawn.
        screen.preBattleParty.SetCharacterForArrow(early, screen.handheldConsole.arrows[0]);
        // So that chance can't draw it again.
        early.hitPoints = 0;
        Game.PassWheel();
        // The draw must replace what was on the arrows: three figures, and the early one not among
        // them.
        Assert.Equal((3, false), (Player.activeTeam.Count, Player.IsCharacterInTeam(early)));
    }

    [Fact]
    public void The_party_stays_grey_below_a_blind_squad_however_soon_the_wheel_is_stopped()
    {
        PreBattleController.battleDefinition = ChallengeModeBattleRandomizor.GetBattleDefinitionForEasyMode();
        ChallengeModeManager.PrepareForcedChallenge(Rules.GetItem(ChallengeModeType.SurpriseSquad)!);
        Game.Load("PreBattle");
        Game.WaitForWheel();
        // Stops the wheel as early as a player could, so that its end and the end of the screen's
        // intro fall close together.
        Game.Tap("Blocker");
        PreBattleController screen = PreBattleController.Instance!;
        // Either of the two may finish last, and whichever does must not colour the party again.
        // Two more frames give a late change the time to show.
        Game.RunUntil(() => !Wheel.isSpinning && screen.hasFinishedIntro);
        Game.Step(2);
        Assert.All(screen.preBattleParty.slots, slot => Assert.Equal(VYGColors.OfControl(false), slot.portraitSprite.Color));
    }

    [Fact]
    public void The_wheel_of_a_round_with_several_rules_draws_anew_among_those()
    {
        // The round allows the rules 2 and 3, while the forced challenge below names rule 0. The
        // wheel has to follow the round, so the result must be 2 or 3, together with the easy
        // values of that rule.
        TournamentTracker.TrackTournament(new() { rounds = [new() { challengesOn = true, challengesIncluded = [2, 3] }] });
        TournamentTracker.StartTournament();
        PreBattleController.battleDefinition = ChallengeModeBattleRandomizor.GetBattleDefinitionForEasyMode();
        ChallengeModeManager.PrepareForcedChallenge(Rules.GetItem(0)!);
        Game.Load("PreBattle");
        Game.StopWheel();
        Assert.InRange(ChallengeModeManager.modeDefinition!.uid, 2, 3);
        Assert.Same(ChallengeModeManager.modeDefinition.easyModeValues, ChallengeModeManager.currentModeValues);
    }

    [Fact]
    public void The_boss_stands_alone()
    {
        PrepareBattle(ChallengeModeType.BossFight);
        Character boss = Assert.Single(NextBattle.enemyTeam);
        // The boss's extra health comes straight from intValue1 of the rule, so a change to the
        // rule's data doesn't break this test.
        Assert.Equal((ChallengeModeManager.currentModeValues!.intValue1, 3), (boss.hitPointsTempIncrease, boss.shinyRank));
        Assert.Equal(boss.characterDefinition.portraitSprite, $"{Portraits.Single(one => one.Object.IsActive).portraitSprite.Sprite}");
    }

    [Fact]
    public void The_easy_door_has_levels_8_to_12_and_gives_no_secret_away()
    {
        // A hundred draws are enough for each of the five levels to turn up, so both ends of the
        // range are covered as well as its limits.
        List<Character> met = [.. Enumerable.Range(0, 100).SelectMany(_ => ChallengeModeBattleRandomizor.GetRandomEnemyCharacters(false))];
        Assert.Equal([8, 9, 10, 11, 12], met.Select(enemy => enemy.level).Distinct().Order());
        Assert.DoesNotContain(met, enemy => enemy.characterDefinition.characterName is "The Grevane" or "Yulnik" or "Dodore Zud");

        CharacterDefinition secret = Kinds.Single(kind => kind.characterName == "Yulnik");
        // Owning the figure is what lifts the ban: once the player has it, it may appear as an
        // enemy.
        Player.AcquireCharacter(secret.uid);
        Assert.True(ChallengeModeBattleRandomizor.CharacterAllowed(secret));
    }

    [Fact]
    public void A_class_duel_matches_classes_as_far_as_there_are_kinds_for_it()
    {
        // Only two figures are in the team, so the third enemy has nobody to be matched with. One
        // enemy must have the class that classStrengths gives for the first figure, and one the
        // class that classWeaknesses gives for the second.
        List<Character> team = Player.activeParty[..2];
        List<Character> enemies = ChallengeModeBattleRandomizor.GetClassyEnemyCharacters(team, isHard: false);
        Assert.Equal(3, enemies.DistinctBy(enemy => enemy.characterDefinition).Count());
        Assert.Contains(enemies, enemy => enemy.characterClass == AbilityScript.classStrengths[team[0].characterClass]);
        Assert.Contains(enemies, enemy => enemy.characterClass == AbilityScript.classWeaknesses[team[1].characterClass]);

        // Cuts the list of the database itself down to two kinds. Three enemies are still wanted,
        // so one kind has to appear twice instead of the team coming up short.
        Kinds.RemoveRange(2, Kinds.Count - 2);
        enemies = ChallengeModeBattleRandomizor.GetClassyEnemyCharacters(team, isHard: false);
        Assert.Equal((3, 2), (enemies.Count, enemies.DistinctBy(enemy => enemy.characterDefinition).Count()));
    }

    [Fact]
    public void The_content_check_finds_a_shared_icon_a_time_of_0_and_a_kind_that_can_t_fight()
    {
        // Neither rule names an icon, so they share the empty one, and only the second is reported
        // for it. BossFight sets no timer, and its floatValue1 of 5 doesn't make up for that.
        var database = new ChallengeModeDatabase
        {
            items =
            [
                new() { uid = 0, challengeModeType = ChallengeModeType.CrazyTofu, easyModeValues = new() { timer = 0 } },
                new() { uid = 1, challengeModeType = ChallengeModeType.BossFight, easyModeValues = new() { floatValue1 = 5 } },
            ],
        };
        Assert.Equal(
            ["CrazyTofu has a time of 0", "BossFight needs an icon of its own", "BossFight has a time of 0"],
            ChallengeCheck.FindMistakes(database));
        Assert.True(ChallengeCheck.MayBeDrawnUnfit(new() { characterName = "Ornament", canUseInBattle = false }));
    }
}
