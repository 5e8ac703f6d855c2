using Figwick.Core;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Core;

public sealed class LoadingScreenCoverTests : IDisposable
{
    readonly GameDriver _game = new(typeof(LoadingScreenCover).Assembly);
    readonly List<string> _told = [];

    public void Dispose() => _game.Dispose();

    static string[] SaveFiles => Directory.GetFiles(Folders.Data, "*.sav", SearchOption.AllDirectories);

    static void DeleteSave()
    {
        foreach (string file in SaveFiles) File.Delete(file);
    }

    [Fact]
    public void A_covered_change_runs_its_course_and_saves()
    {
        _game.Load("Test/Buttons");
        DeleteSave();
        LoadingScreenCover.LoadScene("Test/Empty", finalWait: LastWait());
        _game.RunUntil(() =>
        {
            Note();
            return !LoadingScreenCover.isActive;
        }, 5);

        Assert.Equal(
        [
            "Test/Buttons: ready uncovered", "Test/Buttons: loading", "Transition: loading", "Test/Empty: loading", "Test/Empty:",
            "Test/Empty: ready", "last wait", "last wait over", "Test/Empty: ready uncovered",
        ], _told);
        Assert.Equal(("Test/Empty", "", "Test/Buttons"), (LoadingScreenCover.prevScene, LoadingScreenCover.nextScene, LoadingScreenCover.lastScene));
        Assert.NotEmpty(SaveFiles);
    }

    [Fact]
    public void A_change_without_cover_is_over_at_once_and_nothing_is_saved_while_the_title_is_due()
    {
        _game.Load("Test/Buttons");
        DeleteSave();
        TitleScreenController.shouldShowTitleScreen = true;
        LoadingScreenCover.LoadScene("Test/Empty", showLoadingScreen: false);
        _game.Run(0.5f);
        Assert.Equal(("Test/Empty", false), (Scenes.ActiveName, LoadingScreenCover.isActive));
        Assert.True(LoadingScreenCover.allowInit && LoadingScreenCover.outroFinished);
        Assert.Empty(SaveFiles);
    }

    [Fact]
    public void Whoever_asks_last_decides_where_a_change_leads()
    {
        _game.Load("Test/Buttons");
        for (float moment = 0; moment < 2; moment += 0.1f)
        {
            LoadingScreenCover.LoadScene("Test/Empty");
            _game.Run(moment);
            LoadingScreenCover.LoadScene("Test/Buttons");
            _game.RunUntil(() => !LoadingScreenCover.isActive, 5);
            Assert.Equal(("Test/Buttons", ""), (Scenes.ActiveName, LoadingScreenCover.nextScene));
        }
    }

    [Fact]
    public void A_scene_that_is_left_before_it_was_uncovered_is_never_seen()
    {
        _game.Load("Test/Buttons");
        LoadingScreenCover.LoadScene("Test/Empty");
        _game.RunUntil(() => Scenes.ActiveName == "Test/Empty" && LoadingScreenCover.allowInit);
        SceneObject upperHalf = SceneObject.Find("Upper")!;
        LoadingScreenCover.LoadScene("Test/Buttons");
        Assert.False(LoadingScreenCover.allowInit);
        _game.RunUntil(() =>
        {
            Assert.True(upperHalf && upperHalf.LocalPosition.Y == 0);
            return Scenes.ActiveName == "Test/Buttons";
        });
    }

    [Fact]
    public void An_unknown_scene_is_an_error_and_leads_to_the_city()
    {
        _game.Load("Test/Buttons");
        LoadingScreenCover.LoadScene("TornDown");
        Assert.Equal(GameManager.instance.gameSettings.citySceneName, LoadingScreenCover.nextScene);
        Assert.Contains("TornDown", Assert.Throws<GameFailure>(() => _game.Step()).Message);
    }

    [Fact]
    public void No_hold_of_time_keeps_it_shut_or_outlives_its_scene()
    {
        _game.Load("Test/Buttons");
        Cities.SkipOpening();
        Time.Hold("forgotten");
        LoadingScreenCover.LoadScene("Test/City");
        _game.RunUntil(() => Scenes.ActiveName == "Test/City" && !LoadingScreenCover.isLoading, 2);
        Assert.Equal(1, Time.Scale);

        _game.Minimize();
        _game.RunUntil(() => !LoadingScreenCover.isActive, 2);
        Assert.Equal(0, Time.Scale);
        _game.Tap("Play");
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_player_who_turns_away_while_it_loads_finds_the_next_scene_paused_and_not_the_last()
    {
        _game.EnterCity();
        LoadingScreenCover.LoadScene("Battle");
        _game.Minimize(0.3f);
        Assert.False(PauseManager.instance!.isPaused);
        _game.Minimize(3);
        Assert.Equal(("Battle", 0), (Scenes.ActiveName, Time.Scale));
    }

    [Theory]
    [InlineData(true, "emblem")]
    [InlineData(false, "emblem-vessin")]
    public void The_cover_shows_the_heros_emblem_once_there_is_a_hero(bool showDefaultSkin, string emblem)
    {
        _game.Load("Test/Buttons");
        GameSkinManager.instance!.ChangeGameSkin("VESSIN");
        LoadingScreenCover.LoadScene("Test/Empty", showDefaultSkin: showDefaultSkin);
        Assert.Equal(emblem, SceneObject.Find("Emblem")!.GetComponent<SpriteRenderer>()!.SpriteName);
    }

    IEnumerator<Wait> LastWait()
    {
        _told.Add("last wait");
        yield return Wait.Seconds(0.5f);
        _told.Add("last wait over");
    }

    void Note()
    {
        string now = Scenes.ActiveName + ":"
            + (LoadingScreenCover.isLoading ? " loading" : "")
            + (LoadingScreenCover.allowInit ? " ready" : "")
            + (LoadingScreenCover.outroFinished ? " uncovered" : "");
        if (!_told.Contains(now)) _told.Add(now);
    }
}
