/*
 * Walks through the settings pages behind the title: language, switches, scrolling, reset, more
 * games and credits. The tests tap their way by button names, one page after the other, and then
 * compare the page shown with the game's own state. Where something should be stored or wiped, the
 * game is restarted or loaded anew before the check.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Services;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class TitleSettingsTests : TitleTest
{
    const string Yes = "PopUP_Window_Danger/Window/Confirm", No = "PopUP_Window_Danger/Window/Cancel";

    static string LogoWords => SceneObject.FindComponent<TitleScreenLogo>()!.figureTextSprite.SpriteName;

    [Fact]
    public void The_arrows_wrap_through_nine_languages_and_every_word_follows()
    {
        OpenOnTitle();
        Tap("Settings", "GameSettings");
        Label heading = SceneObject.Find("LanguageHeading")!.GetComponent<Label>()!;
        HashSet<string> names = [];
        for (int i = 0; i < 9; i++)
        {
            Tap("NextLanguage");
            names.Add(Title.languageTextMesh.Text);
            // Both sides must agree: the heading reads "Language" in English and something else in
            // each other language.
            Assert.Equal(Texts.Language == Language.EN, heading.Text == "Language");
        }
        // Nine different names in nine steps that end on English mean that no language is repeated
        // or left out. One step back from there wraps to the last.
        Assert.Equal((9, "ENGLISH"), (names.Count, Title.languageTextMesh.Text));
        Tap("PreviousLanguage");
        Assert.Equal((Language.TR, "TÜRKÇE"), (Texts.Language, Title.languageTextMesh.Text));
    }

    [Fact]
    public void Language_and_switches_outlive_a_restart()
    {
        OpenOnTitle();
        Tap("Settings", "GameSettings", "NextLanguage", "MusicSwitch", "TitleBack", "TitleBack");
        // The logo changes at once, before any restart. The same name is checked again after it.
        Assert.Equal("title_logo_figuretext_es", LogoWords);
        Restart();
        OpenOnTitle();
        Game.Run(2);
        Assert.Equal(("title_logo_figuretext_es", true), (LogoWords, Theme.Muted));
        Tap("Settings", "GameSettings");
        Assert.Equal("ESPAÑOL", Title.languageTextMesh.Text);
    }

    [Fact]
    public void A_page_grows_with_its_rows_and_scrolls_what_a_low_window_has_no_room_for()
    {
        OpenOnTitle();
        Game.WaitForTitle();
        SceneObject rows = Title.settingsMenu.Object.GetComponentBelow<SettingsWindow>(inactiveToo: true)!.list.Content;
        // The rows are added before the page opens, so its height must come from what the list
        // holds at that time.
        for (int i = 0; i < 3; i++) rows.Children[0].Copy(rows).Name = $"New{i}";
        Tap("Settings");
        Game.Run(1);
        Assert.True(Game.CanTap("GameSettings") && Game.CanTap("New2"));

        Tap("Achievements");
        // The window is resized while another page is open, so the settings must fit themselves to
        // it on their return.
        Game.Resize(720, 960);
        Tap("Panel/Close");
        Game.Run(1);
        Assert.Equal((true, false), (Game.CanTap("GameSettings"), Game.CanTap("New2")));
        Game.MoveTo("Credits");
        Game.RollWheel(-9);
        Game.Run(1);
        // Scrolling to the end swaps the two: the last row can be reached and the first has left
        // the visible part.
        Assert.Equal((false, true), (Game.CanTap("GameSettings"), Game.CanTap("New2")));
    }

    [Fact]
    public void A_reset_takes_two_yeses_and_keeps_only_the_language()
    {
        SetCoins(777);
        OpenOnTitle();
        Game.LeaveTitle();
        Tap("PauseButton", "ToTitle", "Settings", "GameSettings", "NextLanguage", "VoicesSwitch", "TitleBack");
        // First a no, then a yes followed by a no, so both questions have been declined before the
        // third attempt.
        Tap("ResetData", No, "ResetData", Yes, No, "ResetData");
        Game.Run(1);
        Vector2 yes = Game.Find(Yes);
        Game.Tap(yes);
        Game.Run(0.3f);
        // This tap follows the first yes after only 0.3 seconds at the same place. It must not
        // count as the second yes, so the coins are still 777.
        Game.Tap(yes);
        Game.Run(1);
        Assert.Equal((777, true), (Player.currency, SoundType.VoiceOver.IsOff));

        Tap(Yes);
        Game.RunUntil(() => Scenes.ActiveName == FirstCity);
        Game.WaitForTitle();
        Assert.Equal((GameManager.instance.gameSettings.startingCurrency, Language.ES), (Player.currency, Texts.Language));
        Assert.False(SoundType.VoiceOver.IsOff || WXAudioManager.instance!.IsGroupMuted(WXAudioManager.VOICEOVER_GROUP));
        Assert.Equal(City.cityStartPathNode.Object.Position, Hero.Object.Position);
        Game.Tap("Go");
        Game.RunUntil(() => Scenes.ActiveName == NewGameIntroController.SceneName);
    }

    [Fact]
    public void A_game_that_is_closed_right_after_its_reset_is_new_all_the_same()
    {
        Enter("City_TownHall");
        Tap("PauseButton", "ToTitle", "Settings", "ResetData", Yes);
        Game.Run(1);
        Tap(Yes);
        // The game is quit while the loading cover is up, so the reset must already be stored by
        // then.
        Game.RunUntil(() => LoadingScreenCover.isActive);
        Game.World.Quit();
        Restart();
        Game.Load("Init");
        Game.WaitForTitle();
        Assert.Equal(FirstCity, Scenes.ActiveName);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void More_games_opens_the_browser_only_with_a_network(bool hasNetwork)
    {
        Game.HasNetwork = hasNetwork;
        PublisherSettings.Instance.moreGamesAddress = "http://127.0.0.1/games";
        OpenOnTitle();
        Tap("Settings", "MoreGames");
        Assert.Equal(hasNetwork ? 1 : 0, Game.BrowserPages.Count);
        Assert.Equal(hasNetwork ? Title.settingsMenu : Title.unableToConnectAlert, Title.activeMenuScreen);
    }

    [Fact]
    public void One_hero_speaks_four_lines_before_the_credits_begin_again()
    {
        OpenOnTitle();
        Tap("Settings", "Credits");
        Game.Run(10);
        // Leaving after ten seconds and coming back shows that the credits start from the
        // beginning and not from where they were.
        Tap("TitleBack", "Credits");
        CreditsScreen credits = SceneObject.FindComponent<CreditsScreen>()!;
        (double start, float lowest) = (Time.Now, credits.creditsGroup.Position.Y);
        Dictionary<string, double> lines = [];
        // The group must have left its starting height before the wait begins, or the condition
        // for its return would be true at once.
        Game.Step(2);
        Game.RunUntil(() =>
        {
            // Only the first moment of each line is kept, since the same line is heard over many
            // steps.
            if (Said("sfx_vo_") is { } line) lines.TryAdd(line, Math.Round(Time.Now - start, 0));
            return credits.creditsGroup.Position.Y <= lowest;
        }, 60);
        Assert.Equal([20, 25, 30, 35], lines.Values);
        // The order must match one hero's list completely, so a mix of the two voices fails.
        Assert.True(lines.Keys.SequenceEqual(credits.tarnexVO) || lines.Keys.SequenceEqual(credits.vessinVO));
    }
}
