/*
 * Follows a player from the title screen into the city and back, and checks what each side may do
 * to the other. Most tests either open a scene with the title on top, or enter the city, minimize
 * the game to get a pause, and tap from there to the title. Waits are stated in game seconds, and
 * a few are measured against the clock to within a frame or two. The later tests cover the Escape
 * key and the films that start from the title.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Services;
using Figwick.Spare;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class TitleScreenTests : TitleTest
{
    /// <summary>
    /// One frame at 60 frames a second, used as tolerance where an event can only be noticed at the
    /// next step.
    /// </summary>
    const float Frame = 1 / 60f;

    [Fact]
    public void The_voice_follows_the_music_and_neither_is_cut_off()
    {
        OpenOnTitle();
        Game.RunUntil(() => Said("music_title") is not null);
        double musicStart = Time.Now;
        Game.RunUntil(() => Said("vo_title") is not null);
        // The voice is due 0.15 seconds after the music. With the tolerance, about 0.133 to 0.183
        // seconds pass.
        Assert.InRange(Time.Now - musicStart, 0.15 - Frame, 0.15 + 2 * Frame);
        Game.Run(0.3f);
        Assert.All(["music_title", "sfx_title_intro", "vo_title"], sound => Assert.NotNull(Said(sound)));
        // Showing the title uses up the request, so the next city to load would not show it again.
        Assert.False(TitleScreenController.shouldShowTitleScreen);
    }

    [Fact]
    public void The_camera_drifts_evenly_turns_gently_and_stays_in_the_district()
    {
        OpenOnTitle(FirstCity);
        Game.Run(1);
        Vector3 place = City.cameraHolder.Position;
        float? heading = null;
        float turned = 0;
        for (int second = 0; second < 70; second++)
        {
            // Both values on the right of the next assignment are read before the place is
            // overwritten, so the way is the distance covered in this one second.
            Game.Run(1);
            (Vector3 way, place) = (City.cameraHolder.Position - place, City.cameraHolder.Position);
            // In the first second there is no earlier heading. It is then compared with itself,
            // which gives a turn of 0.
            float now = MathF.Atan2(way.X, way.Z) * Maths.ToDegrees, turn = MathF.Abs(Maths.DeltaAngle(heading ?? now, now));
            Assert.InRange(way.Length(), 0.315f, 0.331f);
            Assert.InRange(turn, 0, 22.1f);
            Assert.True(City.CurrentCityLocationBounds!.Contains(place));
            (heading, turned) = (now, turned + turn);
        }
        // No single second may turn by more than 22.1 degrees, yet over 70 seconds the turns must
        // add up to more than 90, so a camera that only goes straight fails.
        Assert.True(turned > 90);
    }

    [Fact]
    public void Nothing_gets_through_to_the_city_and_its_opening_waits()
    {
        // The opening is marked as not yet played, which is why this test does not use
        // OpenOnTitle: that one skips the opening.
        SaveUtility.SetInt(CityController.OpeningPlayedKey, 0);
        TitleScreenController.shouldShowTitleScreen = true;
        Game.Load(FirstCity);
        Game.Run(2);
        Vector3 place = Hero.Object.Position;
        // The blocker is the only target here that isn't a button of the title. A city button in
        // this list would mean that taps get through.
        Assert.Equal(["CityBlocker", "Go", "Privacy", "ReplayIntro", "Settings"], Game.FindAll().Select(found => found.Target.Name).Order());
        Game.Tap(new Vector2(60, 0));
        Game.Flick(Vector2.Zero, new(100, 40));
        Game.RollWheel(-6);
        Game.Minimize(1);
        Game.Run(2);
        // A tap, a flick, the wheel and a minimizing have all been tried by now. The hero has not
        // moved, and neither pause, talk nor map has opened.
        Assert.Equal((place, false, false, false), (Hero.Object.Position, PauseManager.instance!.isPaused, CityView.IsTalkShown, CityView.IsMapShown));

        Game.LeaveTitle();
        // The opening was only held back, so its talk must come once the title is gone.
        Game.RunUntil(() => CityView.IsTalkShown);
    }

    [Theory]
    [InlineData(TestCity)]
    [InlineData("City_TownHall")]
    public void Go_gives_the_city_back_and_the_pause_leads_to_the_title_again(string scene)
    {
        OpenOnTitle(scene);
        int closed = 0;
        Title.TitleScreenClosed += () => closed++;
        for (int round = 1; round <= 2; round++)
        {
            Game.Run(3);
            if (City.isInterior) Assert.True(IsCameraWithHero());
            Game.DoubleTap(Game.Find("Go"));
            Game.RunUntil(() => Title.activeMenuScreen == null);
            double outroEnd = Time.Now;
            // The menu is gone at this moment but the event has not been raised yet. It comes by
            // the time the pause button is back, a second later.
            Assert.Equal(round - 1, closed);
            Game.RunUntil(() => Game.CanTap("PauseButton"));
            Assert.InRange(Time.Now - outroEnd, 1 - Frame, 1 + 2 * Frame);
            Assert.Equal((round, true, true), (closed, IsCameraWithHero(), Device.Object.IsActive));
            Game.Run(2);
            Assert.Null(Said("music_title"));
            Assert.True(City.IsStreetFree() && City.swipeManager.Enabled && City.pinchZoomer.allowPinchZoom);

            // A fresh object in each round shows that every return to the title clears away what
            // carries this component.
            SceneObject litter = new SceneObject("Litter").AddComponent<DestroyOnTitleScreenActive>().Object;
            Tap("PauseButton", "ToTitle");
            Game.WaitForTitle();
            Assert.Equal((1, false, true), (Time.Scale, Game.CanTap("PauseButton"), litter == null));
        }
        // Two rounds must not leave a second one of these components behind.
        Assert.Single(SceneObject.FindComponents<InterstitialOnPlay>());

        static bool IsCameraWithHero() => Vector3.Distance(City.cameraHolder.Position, Hero.Object.Position) < 0.3f;
    }

    [Fact]
    public void What_happened_behind_the_title_is_shown_after_it()
    {
        OpenOnTitle(FirstCity);
        Game.Run(1);
        // The mission arrives while the title covers the city, so the number on the device has to
        // catch up afterwards.
        Player.AddMission(44, isDaily: false);
        Game.LeaveTitle();
        Game.Run(1);
        Assert.Equal("1", Device.missionsNumber.Text);
    }

    [Fact]
    public void The_pinned_mission_is_back_after_a_visit_to_the_title_and_in_the_new_language()
    {
        Player.AddMission(44, isDaily: false);
        Enter(FirstCity);
        Game.Run(2);
        string english = Device.missionTickerHeader.Text;
        GameUI.instance!.mySquad.ShowNow();
        Game.Minimize();
        // The two steps back lead from the game settings to the settings and from there to the
        // title.
        Tap("ToTitle", "Settings", "GameSettings", "NextLanguage", "TitleBack", "TitleBack");
        Game.LeaveTitle();
        Game.Run(2);
        Assert.True(Device.isShown && Device.missionTicker.ActiveInHierarchy);
        Assert.NotEqual(english, Device.missionTickerHeader.Text);
    }

    [Fact]
    public void News_that_the_title_has_cut_short_are_told_after_it()
    {
        Enter(FirstCity);
        // The banner is delayed, so the trip to the title comes before it has been shown.
        Device.ActivateBreakingNews(Communications.newsFlashes[0], delayBanner: true);
        Game.Minimize();
        Tap("ToTitle");
        Game.LeaveTitle();
        Game.RunUntil(() => Device.newsTicker.IsActive, 3);
    }

    [Theory]
    [InlineData("reward")]
    [InlineData("question")]
    public void The_title_is_grey_in_a_pause_over_something_that_waits_for_the_player(string what)
    {
        Enter(FirstCity);
        if (what == "reward") CityReward.instance!.ShowModChipReward(4);
        else SceneObject.FindComponent<DailyMissionBoard>()!.ShowDailyMissionPopup();
        Game.Run(1);
        Game.Minimize();
        Tap("ToTitle");
        // The tap on the grey button changes nothing: the pause stays and no title appears.
        Assert.Equal((true, false), (PauseManager.instance!.isPaused, CityView.IsTitleShown));
        Assert.NotEqual(Color.White, GameUI.instance!.pauseScreen.titleButton!.GetComponent<SlicedSprite>()!.Color);
    }

    [Fact]
    public void A_night_that_has_begun_to_fall_falls_behind_the_title_too()
    {
        Enter();
        int nights = 0;
        Device.StartNightTime += () => nights++;
        Game.RunUntil(() => !Device.isDayTime, 900);
        // Day has just ended, but the event for the night has not been raised. The trip to the
        // title falls exactly into this gap.
        Game.Minimize();
        Tap("ToTitle");
        Assert.Equal(0, nights);
        Game.Run(10);
        Game.LeaveTitle();
        // Exactly one is expected, so a night that is lost behind the title fails as well as one
        // that is announced twice.
        Assert.Equal(1, nights);
    }

    [Theory]
    [InlineData("reward")]
    [InlineData("offer")]
    public void The_pause_leads_to_no_title_while_the_city_waits_for_an_answer(string shown)
    {
        Enter(FirstCity);
        if (shown == "reward") CityReward.instance!.ShowPlayerRewards([PlayerReward.OfCurrency(CurrencyType.Coins, 5)]);
        else FlashSaleController.instance!.Offer();
        Game.Run(1);
        Game.Minimize();
        Tap("ToTitle");
        Assert.Equal((false, true), (CityView.IsTitleShown, PauseManager.instance!.isPaused));
    }

    [Fact]
    public void Escape_goes_back_a_page_at_a_time_and_asks_on_the_first()
    {
        // Without a network the page for more games stays inside the game, so Escape has something
        // to close there.
        Game.HasNetwork = false;
        PublisherSettings.Instance.moreGamesAddress = "http://127.0.0.1/games";
        OpenOnTitle();
        Resources.Load<SceneObject>("Prefabs/Services/ConsentGate")!.Copy();
        Tap("Privacy");
        Assert.True(WebViewModalPresenter.IsOpen);
        Escape();
        // One press closes the web view and must not also raise the question about quitting.
        Assert.False(WebViewModalPresenter.IsOpen || AwaitsAnswer.Any);
        Tap("Settings", "Achievements");
        Escape();
        Assert.Equal((Title.settingsMenu, true), (Title.activeMenuScreen, Game.CanTap("TermsOfUse")));
        foreach (string page in (string[])["GameSettings", "Credits", "MoreGames", "ResetData", "TermsOfUse"])
        {
            Tap(page);
            Escape();
            Assert.Equal((Title.settingsMenu, false), (Title.activeMenuScreen, AwaitsAnswer.Any));
        }
        Escape();
        Assert.Equal((Title.titleScreenMenu, false), (Title.activeMenuScreen, AwaitsAnswer.Any));
        Escape();
        Assert.True(AwaitsAnswer.Any);
        // Escape on the question itself counts as a no: the question goes and the game runs on.
        Escape();
        Assert.False(AwaitsAnswer.Any || Game.World.IsQuitting);

        Escape();
        Game.Tap("QuitQuestion/Window/Confirm");
        Game.RunUntil(() => Game.World.IsQuitting, 1);
    }

    [Fact]
    public void A_film_is_skipped_by_its_offer_alone_and_stores_no_silence()
    {
        Player.SetTrigger("PLAYER_PLAYED_INTRO_SEQUENCE");
        OpenOnTitle();
        Game.Run(2);
        Tap("ReplayIntro");
        string first = Title.films.videoPlayer.Source;
        Vector2 skip = Game.Find("Skip");
        Game.PressKey(Key.Escape);
        Game.Run(1.5f);
        // Neither Escape nor this tap moves the film on. Only the next tap at the same place, half
        // a second later, does.
        Game.Tap(skip);
        Game.Run(0.5f);
        Assert.Equal((first, 0, false), (Title.films.videoPlayer.Source, Theme.Volume, AwaitsAnswer.Any));
        Assert.NotEqual("", Title.films.captionManager.textMesh.Text);
        // The theme is silent during the film, but through its volume alone. The player's music
        // setting and the mixer group stay untouched, so nothing silent can end up in the save.
        Assert.False(SoundType.Music.IsOff || WXAudioManager.instance!.IsGroupMuted(WXAudioManager.MUSIC_GROUP));

        Game.Tap(skip);
        Game.Run(0.2f);
        Assert.NotEqual(first, Title.films.videoPlayer.Source);
        // The caption of the skipped film must not hang over the start of the next one.
        Assert.Equal((true, ""), (Title.films.videoPlayer.IsPlaying, Title.films.captionManager.textMesh.Text));
        Game.Tap(skip);
        Game.Run(0.5f);
        // The last film again needs two taps, and then the title returns with the theme at full
        // volume and the city camera on.
        Game.Tap(skip);
        Game.WaitForTitle();
        Assert.Equal((1, true), (Theme.Volume, City.pinchZoomer.thisCamera.Enabled));
    }
}
