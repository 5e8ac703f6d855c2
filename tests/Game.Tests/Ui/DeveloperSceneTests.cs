/*
 * Exercises the developers' scenes and helpers: sandboxes, platform adjustments, the weighted
 * draw, crash listing, made-up missions and the button that completes all lessons. Most tests load
 * a scene under Test/Dev and read its objects; the last two build the component on a new object
 * instead. The player's data is changed directly where a test needs a certain starting point.
 */
using Figwick.Game.Tests.Save;
using Figwick.Modes;
using Figwick.Spare;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class DeveloperSceneTests : PlayerTest
{
    [Theory]
    [InlineData("BattleSetup")]
    [InlineData("CharacterSetup")]
    [InlineData("CitySandbox")]
    [InlineData("DailyMission")]
    public void It_runs_and_bears_a_tap(string scene)
    {
        Game.Load($"Test/Dev/{scene}");
        Game.Run(2);
        Game.Tap(Vector2.Zero);
        Game.Run(2);
        // The whole log is searched, so a warning during loading fails the test as well as one
        // after the tap.
        Assert.DoesNotContain(Log.Lines, line => line.Level >= LogLevel.Warning);
    }

    [Fact]
    public void Only_what_is_meant_for_this_edition_is_adjusted()
    {
        Game.Load("Test/Dev/PlatformSpecific");
        Game.Step();
        // "Hidden" may be inactive or missing altogether, but "Removed" must not be found at all.
        Assert.False(SceneObject.Find("Hidden") is { IsActive: true } || SceneObject.Find("Removed"));
        Assert.Equal(new(80, 0, 0), SceneObject.Find("Twice")!.LocalPosition);
        Assert.True(SceneObject.Find("Foreign")!.IsActive && SceneObject.Find("Bobbing")!.GetComponent<SimpleBob>()!.Enabled);
    }

    [Fact]
    public void Draws_follow_the_weights_and_a_retry_empties_the_columns_but_counts_on()
    {
        Game.Load("Test/Dev/Distribution");
        Game.Tap("Again");
        Game.Step();
        DistributionTest test = SceneObject.FindComponent<DistributionTest>()!;
        // Each run draws 10000 times. After the retry y holds only the latest run, while
        // timesChosen holds both, hence 20000.
        Assert.Equal((10000, 20000), (test.entries.Sum(entry => entry.y), test.entries.Sum(entry => entry.timesChosen)));
        Assert.Equal("0", test.entries[1].textMesh.Text);
        // The range is 6000 give or take 300, a share of about 60 percent. For 10000 draws the
        // standard deviation is then about 49, so chance alone hardly ever leaves the range.
        Assert.InRange(test.entries[3].y, 5700, 6300);
    }

    [Fact]
    public void Crashes_are_listed_and_each_line_of_the_log_is_traced_once()
    {
        Game.Load("Test/Dev/Crashes");
        Label listing = SceneObject.FindComponent<DisplayLastCrash>()!.textDescrMesh;
        Game.Tap("Read");
        Assert.Equal("No crashes", listing.Text);
        CrashReports.Write(Folders.Data, new(new(2031, 3, 7), "The spring snapped"));
        Game.Tap("Read");
        Assert.Contains("The spring snapped", listing.Text);

        int before = Log.Lines.Count;
        Log.Info("Boing");
        // One message gives exactly three lines: itself and the two of its trace. The trace lines
        // are in the same log, so tracing them too would make the list longer. Only first words
        // are compared, as the rest varies.
        Assert.Equal(["Boing", "CONDITION:", "STACKTRACE:"], Log.Lines.Skip(before).Select(line => line.Text.Split(' ')[0]));
    }

    [Fact]
    public void Made_up_missions_are_listed_with_the_story_s_first_and_only_where_somebody_keeps_them()
    {
        int story = AddMission(new() { uid = 9001, type = MissionType.Story }).uid, side = AddMission(new() { uid = 9002, type = MissionType.Side }).uid;
        // No manager exists yet, so this call must be dropped without an error and leave nothing
        // behind for the manager created below.
        MissionDebugManager.AddMission(side);
        Assert.Empty(MissionDebugManager.ActiveMissions());

        new SceneObject("Missions").AddComponent<MissionDebugManager>();
        // The side mission is added twice and before the story's, yet the list must hold each once
        // with the story's first. Completing them, again with one repeated, keeps the same order
        // and empties the active list.
        foreach (int uid in (int[])[side, side, story]) MissionDebugManager.AddMission(uid);
        Assert.Equal([story, side], MissionDebugManager.ActiveMissions().Select(mission => mission.uid));
        foreach (int uid in (int[])[story, story, side]) MissionDebugManager.CompleteMission(uid);
        Assert.Equal([story, side], MissionDebugManager.CompletedMissions().Select(mission => mission.uid));
        Assert.Empty(MissionDebugManager.ActiveMissions());
        Assert.Equal((side, false), (MissionDebugManager.GetMissionCompletedData(side)!.uid, MissionDebugManager.DebugOn));

        TournamentDefinition cup = Resources.Load<TournamentDefinition>("Data/Tournaments/PetShopCup")!;
        Assert.Null(MissionDebugManager.GetTournamentCompletedData(cup));
        // The cup is put into the list directly; the lookup gave null before and must now find it.
        MissionDebugManager.instance!.completedTournaments.Add(cup);
        Assert.Equal(cup.tournamentName, MissionDebugManager.GetTournamentCompletedData(cup)!.tournamentName);
    }

    [Fact]
    public void Completing_all_lessons_twice_gives_each_figure_once()
    {
        // The intro's trigger and the first shopping mission are taken away, so the button starts
        // from a player who lacks them.
        Player.UnsetTrigger("PLAYER_PLAYED_INTRO_SEQUENCE");
        Player.DeleteCompletedMission(CoreGameTutorial.FirstShoppingMission);
        CompleteAllTutorialsButton button = new SceneObject("Button").AddComponent<CompleteAllTutorialsButton>();
        button.CompleteAllTutorials();
        // The count is taken after the first call, because that one may add figures. Only the
        // second must add none.
        int figures = Player.characters.Count;
        button.CompleteAllTutorials();
        Assert.Equal(figures, Player.characters.Count);
        Assert.True(Player.HasCharacter(94) && Player.HasCharacter(0) && Player.HasMissionCompleted(4));
        Assert.True(NewGameIntroController.completeAllTutorialsMode);
    }
}
