using Figwick.Core;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Core;

public sealed class StartupTests : IDisposable
{
    readonly GameDriver _game = new(typeof(InitController).Assembly);

    public void Dispose() => _game.Dispose();

    static InitController Controller => SceneObject.FindComponent<InitController>()!;
    static VideoPlayer Video => Controller.videoPlayer;
    static bool Shows(SpriteRenderer logo) => logo.IsActiveAndEnabled && logo.Color.A == 1;

    [Theory]
    [InlineData(593_919, 512, 1)]
    [InlineData(593_920, 512, 2)]
    [InlineData(2_303_999, 8192, 2)]
    [InlineData(2_304_000, 1024, 2)]
    [InlineData(2_304_000, 1025, 4)]
    public void Larger_screens_get_finer_pictures(int pixels, long megabytes, int scale) =>
        Assert.Equal(scale, InitController.GetScale(pixels, megabytes));

    [Fact]
    public void The_makers_introduce_themselves_and_a_tap_skips_each()
    {
        SaveUtility.SetString("PlayerScene", "Test/Empty");
        _game.Load("Init");
        _game.RunUntil(() => Scenes.ActiveName == "InitTwo", 1);
        _game.RunUntil(() => Video.HasBegun && Video.Object.IsActive, 1);
        SplashImages logos = Controller.splashImagesObj;

        Skip();
        Assert.False(Video.Object.IsActive);
        _game.RunUntil(() => Shows(logos.qvLogo), 1);
        Skip();
        _game.RunUntil(() => Shows(logos.hgLogo), 1.5f);
        Skip();
        // The last one may play to its end.
        _game.RunUntil(() => Video.IsPlaying && Video.Source == "Videos/loader_wexmoor", 1);
        _game.RunUntil(() => Controller.adsText.IsActive, 5);
        _game.RunUntil(() => LoadingScreenCover.isActive, 3);
        Assert.Equal(("Test/Empty", "Init"), (LoadingScreenCover.nextScene, LoadingScreenCover.prevScene));
        Assert.True(TitleScreenController.shouldShowTitleScreen);
    }

    [Fact]
    public void A_device_that_wants_to_be_asked_is_asked_until_it_allows_the_save()
    {
        _game.Load("Test/Permissions");
        foreach (string button in new[] { "Refuse", "Initial/Close", "Refuse", "TryAgain/Close", "Never", "SystemSettings" })
        {
            _game.Run(0.5f);
            _game.Tap(button);
        }
        AndroidPermissions asker = SceneObject.FindComponent<AndroidPermissions>()!;
        Assert.True(asker.closeWindow.IsActive);
        _game.RunUntil(() => asker.permissionGranted, 1.5f);
        _game.Step();
        Assert.False(asker.closeWindow.IsActive);
    }

    [Fact]
    public void A_saved_scene_that_is_no_more_leads_quietly_to_the_city()
    {
        SaveUtility.SetString("PlayerScene", "TornDown");
        _game.Load("Init");
        _game.RunUntil(() => Scenes.ActiveName == GameManager.instance.gameSettings.citySceneName, 30);
    }

    [Fact]
    public void A_film_that_never_ends_is_shown_by_the_player_that_cannot_hang()
    {
        _game.Load("InitTwo");
        _game.RunUntil(() => Video.IsPlaying, 1);
        _game.Run(1);
        Video.Object.GetComponentBelow<Animator>()!.Speed = 0;
        _game.RunUntil(() => SceneObject.Find("FullScreenVideo"), 10);
        _game.Run(1);
        Skip();
        Assert.False(SceneObject.Find("FullScreenVideo"));

        // The next film goes there at once.
        _game.RunUntil(() => SceneObject.Find("FullScreenVideo"), 7);
        _game.RunUntil(() => Controller.adsText.IsActive, 5);
    }

    [Fact]
    public void A_save_that_cannot_be_read_stops_the_start()
    {
        _game.Load("Init");
        FirstInitController.instance!.deserializationDidFail = true;
        _game.Run(1);
        Assert.Equal("Init", Scenes.ActiveName);
        Assert.True(FirstInitController.instance.genericDialogBox.Object.IsActive);
    }

    void Skip()
    {
        _game.Press(Vector2.Zero);
        _game.Release();
    }
}
