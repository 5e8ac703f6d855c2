/*
 * Tests the hub of the challenges from the player's side: its doors, the points and levels that a
 * win pays, and what becomes of the win streak. Some tests play a whole round through door, wheel
 * and battle, while others call ComeBackFromWin, which notes a win without a fight and loads the
 * hub to show it. The streak is read from the save and the level and points from ChallengeRank, so
 * tests set these first and then let the hub count on from them. Restart stands for closing the
 * game at an awkward moment.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Modes;

public sealed class ChallengeHubTests : ChallengeTest
{
    /// <summary>
    /// Works the points back out of the drawn bar, so that a bar which lags behind ChallengeRank is
    /// noticed. A bar filled to 35% at a level that needs 200 points gives 70. The level is the one
    /// the bar shows, and rounding takes up the error of the float division.
    /// </summary>
    static int ShownPoints =>
        (int)MathF.Round(Hub.rankBar.rankFillSprite.Width / Hub.rankBar.fullBarWidth * ChallengeRank.GetRankFullMeter(Hub.rankBar.level));

    /// <summary>
    /// Set Streak and the points before calling this, because the win is counted on top of them.
    /// The fresh mode values take the place of those that a stopped wheel would have chosen.
    /// </summary>
    void ComeBackFromWin(bool isHard = false)
    {
        ChallengeModeManager.PrepareHubChallenge(isHard);
        ChallengeModeManager.currentModeValues = new();
        ChallengeModeManager.NoteBattleWon();
        Game.Load("Challenge");
    }

    void StartAnewInHub()
    {
        Restart();
        Game.Load("Init");
        Game.WaitForTitle();
        Game.Load("Challenge");
    }

    /// <summary>
    /// Taps anew at each check, since several pages and prizes may come before the talk. The last
    /// "Next" found is the one tapped, and the wait gives up after 60 seconds.
    /// </summary>
    void PressOnUntilTalk(string name) => Game.RunUntil(() =>
    {
        Game.Tap(Game.FindAll().FindLast(found => found.Target.Name == "Next").Point);
        return DialogueTree.instance?.conversation?.Name == name;
    }, 60);

    [Fact]
    public void The_city_s_door_leads_in_and_out_and_the_doors_introduce_themselves_once()
    {
        // The base class marks the introduction as seen, so it has to be made unseen again here.
        SaveUtility.SetInt(IntroKey, 0);
        Player.SilentlyCompleteMission(101, save: false);
        Game.EnterCity("City_MaravelNew");
        Game.HearOut();
        // The same way is walked twice: the first visit must open the introduction, and the second
        // must not.
        foreach (bool isFirstVisit in (bool[])[true, false])
        {
            SceneObject.Find("ChallengeClubEntrance")!.GetComponent<CityEvent>()!.interactionFunction();
            Game.RunUntil(() => Scenes.ActiveName == "Challenge" && !LoadingScreenCover.isActive, 30);
            Game.Run(2);
            Assert.Equal(isFirstVisit, DialogueTree.instance is { conversation.Name: "CONVO_KVT_INTRO" });
            Game.WaitForDoors();
            Game.PressKey(Key.Escape);
            Game.WaitForCity();
            Game.Run(3);
            Assert.Equal("City_MaravelNew", Scenes.ActiveName);
        }
    }

    [Fact]
    public void Two_wins_in_a_row_pay_100_and_110_points_and_the_first_level()
    {
        EnterHub();
        // The first win brings 100 points. The second brings 110, which makes 210; level 1 takes
        // 200 of them, so level 2 begins with 10.
        foreach ((int level, int points) in ((int, int)[])[(1, 100), (2, 10)])
        {
            Game.Tap("EasyDoor");
            Game.PassWheel();
            Game.GoIntoChallenge();
            Game.WinChallenge();
            Game.WaitForDoors();
            Assert.Equal((level, points), (ChallengeRank.level, ChallengeRank.points));
            Assert.Equal(($"{level}", points), (Hub.rankBar.rankNumber.Text, ShownPoints));
            Assert.StartsWith($"{Player.currency}<", Hub.currencyGUI.amountText.Text);
        }
        Assert.Equal(2, Streak);
    }

    /// <summary>
    /// The sums are made of 100 for the win, 30 for the hard door and 50 once the streak reaches
    /// ten: 100 + 30, 100 + 30 + 50 and 100 + 50. The win itself counts towards the streak, so 9
    /// wins before it already make the tenth.
    /// </summary>
    [Theory]
    [InlineData(0, true, 130, "Win streak")]
    [InlineData(9, true, 180, "x10 wins")]
    [InlineData(10, false, 150, "x10+ wins")]
    public void The_bonuses_add_up(int winsBefore, bool isHard, int points, string streakText)
    {
        Streak = winsBefore;
        ComeBackFromWin(isHard);
        Game.RunUntil(() => Game.CanTap("Next"), 20);
        Assert.Equal((points, points), (ChallengeRank.points, ShownPoints));
        Assert.Equal((streakText, !isHard), (Hub.consecutiveBonusText.Text, Hub.hardBonusLine.missedNote!.IsActive));
    }

    [Fact]
    public void A_win_whose_show_is_cut_off_is_paid_whole_and_once()
    {
        (Streak, ChallengeRank.points) = (9, 190);
        int coins = Player.currency;
        ComeBackFromWin(isHard: true);
        // Restarts as soon as the hub has loaded, before its show can play out. The tenth win
        // through the hard door is worth 180: 190 + 180 = 370, less the 200 of level 1, leaves
        // 170. Entering the hub again must not add a second payment.
        Restart();
        Player.Init();
        EnterHub();
        Assert.Equal((2, 170, 10, coins + 100 + 150), (ChallengeRank.level, ChallengeRank.points, Streak, Player.currency));
    }

    [Theory]
    [InlineData("home")]
    [InlineData("quitting")]
    public void A_win_counts_from_the_last_blow(string end)
    {
        (Streak, ChallengeRank.level, ChallengeRank.points) = (3, 4, 150);
        PrepareBattle(ChallengeModeType.BossFight);
        Game.GoIntoChallenge();
        BattleController battle = BattleController.instance!;
        // The boss gets extra health from its rule, so this makes sure that it starts with its bar
        // full.
        Assert.Equal(battle.enemyParty[0].maxHitPoints, battle.enemyParty[0].hitPoints);
        battle.enemyParty[0].DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        battle.CheckCharacterDeath();
        // Going home happens right after the blow, while quitting waits until the battle has ended
        // and then starts the game afresh. Both must count the win.
        if (end == "home")
        {
            PauseManager.instance!.Pause();
            Game.TapWhenThere("Home");
        }
        else
        {
            Game.RunUntil(() => battle.battleEnded);
            StartAnewInHub();
        }
        PressOnUntilTalk("CONVO_KVT_CROWD_PLEASER");
        Game.WaitForDoors();
        // The fourth win in a row pays 120 here: 150 + 120 = 270, less the 200 that level 4 needs,
        // leaves 70 at level 5.
        Assert.Equal((4, 5, 70), (Streak, ChallengeRank.level, ShownPoints));
    }

    [Fact]
    public void Each_level_pays_its_row_and_the_last_row_goes_on_for_ever()
    {
        (int coins, int figures) = (Player.currency, Player.characters.Count);
        // Four levels at 200 points, five at 300, six at 400 and twelve at 500 make 27 rises,
        // which lead from level 1 to 28. The 7 left over must stay as points.
        ChallengeRank.points = 4 * 200 + 5 * 300 + 6 * 400 + 12 * 500 + 7;
        List<RankUp> rankUps = ChallengeRank.RiseAsFarAsPointsGo();
        Assert.Equal((28, 7), (ChallengeRank.level, ChallengeRank.points));
        Assert.Equal((3 * 150 + 4 * 250 + 5 * 400 + 8 * 600 + 3 * 1000, 2), (Player.currency - coins, Player.characters.Count - figures));
        Assert.All(rankUps, rankUp => Assert.Single(rankUp.Prizes));
        // The first rise, at index 0, reaches level 2, hence the 2 added to the index.
        Assert.All(rankUps.Index(), one => Assert.Equal(ChallengeRank.isNewRankForLevel(one.Index + 2), one.Item.Talk is not null));
    }

    [Fact]
    public void Level_5_brings_a_talk_and_opens_the_hard_door()
    {
        (ChallengeRank.level, ChallengeRank.points) = (4, 150);
        // At level 4 the hard door is still shut, so a tap on it has to bring up the notice.
        EnterHub();
        Game.Tap(Hub.hardDoor.Object.Position.AsVector2());
        Game.Run(4);
        Assert.True(Hub.lockedGroup.IsActive);

        Streak = 3;
        ComeBackFromWin();
        PressOnUntilTalk("CONVO_KVT_CROWD_PLEASER");
        Assert.False(Hub.lockedGroup.IsActive);
        Game.WaitForDoors();
        Assert.Equal(("Crowd Pleaser", 70), (Hub.rankBar.rankName.Text, ShownPoints));

        // The second tap comes while the first door is already being entered and must change
        // nothing. The hard values checked at the end show that the first door won.
        Game.Tap("HardDoor");
        Game.Tap("EasyDoor");
        Game.WaitForWheel();
        Assert.Equal(("Fiercegate", 3), (NextBattle.enemyName, NextBattle.enemyTeam.Count));
        Assert.All(NextBattle.enemyTeam, enemy => Assert.True(
            enemy is { level: 20, shinyRank: 3, hitPointsTempIncrease: >= 50 and <= 89, attackTempIncrease: >= 5 and <= 9 }));
        Game.StopWheel();
        Assert.Same(ChallengeModeManager.modeDefinition!.hardModeValues, ChallengeModeManager.currentModeValues);
    }

    [Theory]
    [InlineData("defeat")]
    [InlineData("home")]
    [InlineData("quitting")]
    public void A_streak_ends_with(string end)
    {
        // A streak above 0 is needed, or the 0 expected at the end would prove nothing. No points
        // may come from any of the three ways out, and the whole party must be back at full
        // health.
        Streak = 3;
        PrepareBattle(ChallengeModeType.Waffles);
        Game.GoIntoChallenge();
        if (end == "defeat")
        {
            Player.activeTeam[0].DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
            BattleController.instance!.CheckCharacterDeath();
        }
        else if (end == "home")
        {
            Game.TapWhenThere("Pause");
            Game.Run(1);
            Game.Tap("Home");
        }
        else StartAnewInHub();
        Game.WaitForDoors();
        Assert.Equal((0, 0, 6), (Streak, ChallengeRank.points, Player.activeParty.Count));
        Assert.All(Player.activeParty, figure => Assert.Equal(figure.maxHitPoints, figure.hitPoints));
    }
}
