/*
 * Plays the pause screen as a player does: a helper brings a city or a battle into a pause, then
 * taps go to its buttons and the scene, the clock and the player's data are checked. PauseCity and
 * PauseBattle build the paused state, and OpenPanel adds the panel of debug buttons on top of
 * PauseCity. The screen is looked up anew at each use, so the lookup still works after a scene
 * change. Several tests set static game state first, because the screen reads where to lead from
 * there.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.City;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class PauseScreenTests : CityTest
{
    const string Wins = "GAME_CHALLENGE_CONSECUTIVE_WINS";

    static PauseScreen Pause => SceneObject.FindComponent<PauseScreen>()!;

    /// <summary>
    /// Hidden buttons drop out before the positions are read, so the length of the row is also the
    /// number of buttons shown. The order is that of the list, not of the positions, so an
    /// ascending result also proves which button stands left of which.
    /// </summary>
    static float[] Row => [.. new[] { Pause.homeButton, Pause.playButton, Pause.classChartButton, Pause.titleButton! }
        .Where(button => button.Object.IsActive).Select(button => button.Object.LocalPosition.X)];

    [Fact]
    public void The_buttons_stand_in_one_centred_row_that_fits_the_screen()
    {
        PauseBattle(BattleType.Normal);
        Assert.Equal([-102, 0, 102], Row);
        Pause.showHomeButton = false;
        Assert.Equal([-51, 51], Row);
        Pause.showClassChartButton = false;
        Assert.Equal([0], Row);

        PauseCity("City_MaravelNew");
        Assert.Equal((3, false), (Row.Length, Game.CanTap("Home")));
        Pause.showHomeButton = true;
        // Four buttons close up to 79 units apart, which puts the outer ones at 1.5 × 79 = 118.5.
        // At the 102 units used for three they would stand at 153, almost at the edge of the view.
        Assert.Equal([-118.5f, -39.5f, 39.5f, 118.5f], Row);
    }

    [Theory]
    [InlineData(BattleType.Normal, false, "Test/Empty", 3)]
    [InlineData(BattleType.Challenge, false, "Challenge", 0)]
    [InlineData(BattleType.Challenge, true, "Test/Empty", 3)]
    [InlineData(BattleType.PvpCpu, false, "MorvaskMode", 3)]
    public void Home_leads_where_the_battle_came_from_once(BattleType type, bool isBorrowedRule, string scene, int winsLeft)
    {
        PauseScreen pause = PauseBattle(type);
        ChallengeModeManager.isNonKVChallenge = isBorrowedRule;
        SaveUtility.SetInt(Wins, 3);
        int departures = 0;
        pause.HomeClicked += () => departures++;
        Game.Tap("PauseScreen/Home");
        // The handler is called a second time while the first departure is under way. The event
        // must still have been raised only once.
        pause.HandleOnHomeClick();
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        // Only a challenge under its own rule loses its streak of 3 by leaving. With the flag set
        // it keeps the wins and leads back to the previous city scene, as a normal battle does.
        Assert.Equal((scene, 1, winsLeft, 1f), (Scenes.ActiveName, departures, SaveUtility.GetInt(Wins), Time.Scale));
    }

    /// <summary>A battle between people ends behind it.</summary>
    [Fact]
    public void With_the_pause_ends_all_that_it_shows()
    {
        PauseScreen pause = PauseBattle(BattleType.Normal);
        Game.Tap("PauseScreen/ClassChart");
        Game.Run(0.5f);
        PauseManager.instance!.Resume();
        Game.Run(0.5f);
        // Inactive charts are left out of the search, so one that has merely been switched off
        // counts as closed.
        Assert.False(pause.Object.IsActive || SceneObject.FindComponents<ClassChart>(inactiveToo: false).Count > 0);
    }

    [Fact]
    public void A_tournament_asks_first_and_ends_only_with_a_yes()
    {
        PauseBattle(BattleType.Tournament);
        TournamentTracker.TrackTournament(Resources.Load<TournamentDefinition>("Data/Tournaments/PetShopCup")!);
        TournamentTracker.StartTournament();
        // A name is set so that the empty one at the end shows that the yes has cleared it.
        Communicator.afterBattleConvoName = "T_WON";
        Answer("Cancel");
        Assert.Equal((0f, true, "Battle"), (Time.Scale, TournamentTracker.isTournamentActive, Scenes.ActiveName));
        Answer("Confirm");
        Game.RunUntil(() => Scenes.ActiveName == "Test/Empty");
        Assert.Equal((false, ""), (TournamentTracker.isTournamentActive, Communicator.afterBattleConvoName));

        void Answer(string button)
        {
            // Home is tapped anew for each answer, so the second round also proves that Cancel has
            // left the pause screen usable.
            Game.Tap("PauseScreen/Home");
            Game.Run(0.5f);
            Game.Tap(button);
            Game.Run(0.5f);
        }
    }

    [Fact]
    public void The_title_is_out_of_reach_for_as_long_as_a_flash_sale_runs()
    {
        Enter("City_MaravelNew");
        FlashSaleController sale = FlashSaleController.instance!;
        sale.StartFlashSale();
        // The sale is not taken as active straight after the start, so the test waits for it
        // before it pauses.
        Game.RunUntil(() => sale.FlashSaleActive, 15);
        PauseManager.instance!.Pause();
        Game.Tap("ToTitle");
        Assert.True(PauseManager.instance.isPaused);

        // Play comes before the end of the sale, so that the eight seconds pass in a city that is
        // no longer paused.
        Game.Tap("PauseScreen/Play");
        sale.EndFlashSale(enteredStore: false);
        Game.Run(8);
        Game.Tap("PauseButton");
        Game.Tap("ToTitle");
        Game.WaitForTitle();
        Assert.False(PauseManager.instance.isPaused);
    }

    /// <summary>
    /// A "c" is a tap in the corner, an "x" one just beside it and a "." a short rest. Nine taps, a
    /// rest and one more fail because the rest starts the count again, while three, a rest and ten
    /// succeed. Twenty taps flip the button on and off again.
    /// </summary>
    [Theory]
    [InlineData("cccccccccc", true)]
    [InlineData("ccccccccc", false)]
    [InlineData("ccccccccc.c", false)]
    [InlineData("cccccxccccc", false)]
    [InlineData("ccc.cccccccccc", true)]
    [InlineData("cccccccccccccccccccc", false)]
    public void Ten_quick_taps_in_the_corner_flip_the_developers_button(string deeds, bool isShown)
    {
        PauseCity();
        foreach (char deed in deeds)
        {
            if (deed != '.') Game.Tap(new Vector2(deed == 'c' ? 113 : 110, -229));
            Game.Run(deed == '.' ? 0.2f : 0.5f);
        }
        Assert.Equal(isShown, Game.CanTap("DeveloperToggle"));
        // A second pause shows that the choice outlives the screen on which it was made.
        PauseCity();
        Assert.Equal(isShown, Game.CanTap("DeveloperToggle"));
    }

    [Fact]
    public void Every_button_of_the_panel_that_is_lit_can_be_pressed()
    {
        Game.Replace("Tournament", "Test/Empty");
        OpenPanel();
        // The names are collected before the first press, since a press may close the panel or
        // load another scene.
        string[] buttons = [.. Game.FindAll().Select(found => found.Target.Name).Where(name => name.StartsWith("debug"))];
        // Without this lower bound an empty list would let the loop pass without pressing
        // anything.
        Assert.True(buttons.Length >= 18);
        (int coins, int rainbowCoins) = (Player.currency, Player.rainbowCurrency);
        // The last one begins lessons, and there is no pause in those.
        foreach (string button in buttons.Except(["debugLoadDemoSave"]).OrderBy(button => button == "debugResetTowerTutorials"))
        {
            Game.Tap(button);
            Game.Run(0.2f);
            Game.RunUntil(() => !LoadingScreenCover.isActive);
            if (Game.CanTap("CloseLog")) Game.Tap("CloseLog");
            // Some buttons leave the panel, so it is opened again only when the one just pressed
            // can no longer be reached.
            if (!Game.CanTap(button)) OpenPanel();
        }
        Assert.Equal((coins + 200, rainbowCoins + 10), (Player.currency, Player.rainbowCurrency));
    }

    [Fact]
    public void Skipping_the_lessons_gives_the_hero_s_figure_and_passes_the_first_mission()
    {
        Player.DeleteCompletedMission(CoreGameTutorial.FirstShoppingMission);
        OpenPanel();
        Game.Tap("debugCompleteTutorials");
        WaitForCity();
        // Exactly one figure is asked for, so both a missing gift and a doubled one fail.
        Assert.Equal((1, true), (Player.characters.Count(figure => figure.characterDefinition.uid == 93), Player.HasMissionCompleted(4)));
    }

    [Fact]
    public void Nothing_that_happens_in_the_demonstration_reaches_the_save()
    {
        OpenPanel();
        Game.Tap("debugAddRainbowCoins");
        (int figures, int rainbowCoins) = (Player.characters.Count, Player.rainbowCurrency);
        Game.Tap("debugLoadDemoSave");
        Game.Run(4);
        Assert.Equal(40, Player.characters.Count);
        // The key is written and saved on purpose during the demonstration. After the restart it
        // must read 0, and the figures and coins must be those from before it.
        SaveUtility.SetInt("demonstrated", 1);
        SaveUtility.Save();
        Restart();
        Assert.Equal((figures, rainbowCoins), (Player.characters.Count, Player.rainbowCurrency));
        Assert.Equal(0, SaveUtility.GetInt("demonstrated"));
    }

    /// <summary>
    /// Resuming first lets a test call this while a pause is still on. The last step gives the
    /// opened screen one frame before anyone reads it.
    /// </summary>
    void PauseCity(string scene = TestCity)
    {
        PauseManager.instance!.Resume();
        Enter(scene);
        Game.Run(0.5f);
        PauseManager.instance.Pause();
        Game.Step();
    }

    void OpenPanel()
    {
        PauseCity("City_MaravelNew");
        Pause.OpenDebugButtons();
        Game.Step();
    }

    /// <summary>
    /// The previous city scene is where Home should lead, and the two mode scenes get a small test
    /// scene as content while they keep their names. The definition has to be in place before the
    /// battle loads, and the pause is tapped only once the fight has started.
    /// </summary>
    PauseScreen PauseBattle(BattleType type)
    {
        CityController.previousCityScene = "Test/Empty";
        Game.Replace("Challenge", "Test/Buttons");
        Game.Replace("MorvaskMode", "Test/Buttons");
        BattleController.battleDefinition = new(type)
        {
            playerTeamOverride = [new(new CharacterData { characterUID = 0, level = 1 })],
            enemyTeam = [new(new CharacterData { characterUID = 2, level = 1 })],
        };
        Game.Load("Battle");
        Game.RunUntil(() => BattleController.instance!.battleStarted, atMost: 30);
        Game.Tap("Pause");
        return Pause;
    }
}
