/*
 * Tests links that start the game or reach it while it runs, and the figure that such a link
 * gives. Send hands a link over through the data folder, as a second start would, and runs the
 * game until it has been picked up. URLSchemeHandler and GameLinkController then give the figure
 * or show a notice, depending on what the player is doing. Tests that enter a scene directly must
 * call Listen before Send; the one that comes through the gate finds the listeners already there.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Economy;
using Figwick.Game.Tests.City;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Services;
using Figwick.Story;
using Figwick.Ui;

namespace Figwick.Game.Tests.Services;

public sealed class LinkTests : CityTest
{
    const int Grevane = 80;
    const string Link = "figwick://?unlockfig=grevane";

    /// <summary>
    /// Cuts off the fixed heading, so that the tests compare the parameters alone.
    /// </summary>
    static string Shown => SceneObject.FindComponent<URLSchemeTestController>()!.infoText.Text["Opened with parameters:\n\n".Length..];
    static string? Notice => GameLinkPopupDialog.Instance?.titleText.Text;
    /// <summary>
    /// Counts instead of asking whether the figure is there, so a figure given twice shows up as 2.
    /// </summary>
    static int Owned => Player.characters.Count(figure => figure.characterDefinition.uid == Grevane);

    [Theory]
    [InlineData("--developer", "No parameters")]
    [InlineData("figwick://", "No parameters")]
    [InlineData("unlockfig=grevane", "unlockfig = grevane\n")]
    [InlineData("figwick://?a+b=c%26d%3De&f=g=lost?lost", "a b = c&d=e\nf = g\n")]
    public void A_start_brings_its_parameters_and_a_second_start_brings_more(string argument, string shown)
    {
        LaunchLink.ofThisStart = LaunchLink.FindIn([argument]);
        Game.Load("Test/URLSchemeTest");
        Game.Step();
        Assert.Equal(shown, Shown);
        URLSchemeHandler.Instance!.CheckLaunchLink();
        // A second check must not read the start's link again: the text stays as it was.
        Assert.Equal(shown, Shown);

        Game.Tap("TwoParams");
        Game.Run(0.6f);
        // The new link's parameters replace the old ones and are not added to them. Minimising
        // then clears them, so a link is not acted on again at the return.
        Assert.Equal("param1 = parameter 1\nparam2 = parameter 2\n", Shown);
        Game.Minimize(1);
        Assert.Equal("No parameters", Shown);
    }

    [Theory]
    [InlineData(Link + "&")]
    [InlineData(Link + "&unlockfig=grevane")]
    [InlineData("figwick://?unlockfig=80")]
    public void A_broken_link_gives_nothing(string link)
    {
        EnterAndListen();
        Game.FailsOnErrors = false;
        // A trailing "&", a repeated key and a number in place of the name each void the whole
        // link, even where a good pair stands in front.
        Send(link);
        Assert.Equal((0, null), (Owned, Notice));
    }

    [Fact]
    public void In_the_street_the_figure_comes_at_once_and_only_once()
    {
        EnterAndListen();
        Send(Link);
        Assert.Equal((1, null, true), (Owned, Notice, CityReward.instance!.showingRewards));
        // The claim must outlast the run, so the same link brings a notice after the restart and
        // no second figure.
        Restart();
        EnterAndListen();
        Send(Link);
        Assert.Equal((1, "Already claimed"), (Owned, Notice));
    }

    [Fact]
    public void Two_links_that_wait_in_the_pause_give_one_figure()
    {
        EnterAndListen();
        PauseManager.instance!.Pause();
        Send(Link);
        Send(Link);
        // Neither link gives its figure during the pause; one notice says that it will come.
        Assert.Equal((0, "Special delivery"), (Owned, Notice));
        Game.Tap("LinkOK");
        PauseManager.instance.Resume();
        Game.RunUntil(() => Owned > 0);
        Game.SeeRewardsThrough();
        // Leaves time for the second link to act once the first reward has been seen, since a
        // second figure would come only now.
        Game.Run(2);
        Assert.Equal(1, Owned);
    }

    [Fact]
    public void The_link_of_a_first_start_is_told_over_the_title_and_its_figure_waits_for_the_street()
    {
        Cities.SkipOpening();
        LaunchLink.ofThisStart = Link;
        Game.Load(ConsentGate.SceneName);
        Game.TapWhenThere("Accept");
        Game.RunUntil(() => Notice is not null, 30);
        Game.Run(3);
        // The notice lies over the title and blocks its button. Escape must then close the notice
        // alone, and the figure still waits until the title is left.
        Assert.Equal((0, true, false), (Owned, CityView.IsTitleShown, Game.CanTap("Go")));
        Game.PressKey(Key.Escape);
        Game.Run(2);
        Assert.Equal((0, null), (Owned, Notice));
        Game.LeaveTitle();
        Game.RunUntil(() => Owned == 1);
    }

    [Fact]
    public void The_notice_waits_until_the_intro_has_been_seen_again()
    {
        Enter(CityController.FirstCity);
        Listen();
        TitleScreenController.instance!.ShowTitleScreen(setRandomCameraPos: false);
        Game.WaitForTitle();
        TitleScreenController.instance.ReplayIntroPressed();
        Send(Link);
        Assert.Null(Notice);
        TitleScreenController.instance.films.RequestSkip();
        Game.Run(1);
        // One skip does not end the replayed intro, so the notice must hold back until the second.
        Assert.Null(Notice);
        TitleScreenController.instance.films.RequestSkip();
        Game.RunUntil(() => Notice is not null);
    }

    [Fact]
    public void Closing_the_notice_skips_no_line_of_the_talk_below()
    {
        // Marks the opening as not yet played, so that entering the city starts its talk.
        SaveUtility.SetInt(CityController.OpeningPlayedKey, 0);
        Game.Load("City_MaravelNew");
        Listen();
        Game.RunUntil(() => CityView.IsTalkShown);
        Send(Link);
        Game.Run(8);
        // Taken just before the tap, so that a change of line can come only from closing the
        // notice.
        DialogueBubble line = DialogueTree.instance!.activeBubbles.Single();
        Game.Tap("LinkOK");
        Game.Run(2);
        Assert.Equal([line], DialogueTree.instance.activeBubbles);
    }

    [Fact]
    public void A_double_click_on_the_notice_does_not_send_the_hero_off()
    {
        EnterAndListen();
        // Marks the figure as claimed, so the link brings a notice and no reward that could hold
        // the hero still. The second click then falls on the street, and must not be taken as a
        // place to walk to.
        Player.SetTrigger($"secret_figure_unlocked_{Grevane}");
        Send(Link);
        Vector3 stood = Hero.Object.Position;
        Game.DoubleTap(Game.Find("LinkOK"));
        Game.Run(1);
        Assert.Equal((null, stood), (Notice, Hero.Object.Position));
    }

    [Fact]
    public void No_sale_runs_out_behind_the_notice()
    {
        Enter("City_MaravelNew");
        Listen();
        FlashSaleController sale = FlashSaleController.instance!;
        sale.StartFlashSale();
        Game.RunUntil(() => sale.FlashSaleActive, 15);
        Send(Link);
        // The time scale is 0 while the notice is up, which stops game time and with it the sale.
        Assert.Equal(("Special delivery", 0), (Notice, Time.Scale));
    }

    [Fact]
    public void No_battle_is_lost_behind_the_notice()
    {
        BattleController.battleDefinition = new(BattleType.Normal)
        {
            playerTeamOverride = [new(new CharacterData { characterUID = 0, level = 1 })],
            enemyTeam = [new(new CharacterData { characterUID = 2, level = 1 })],
        };
        Game.Load("Battle");
        Listen();
        Game.RunUntil(() => BattleController.instance!.battleStarted, atMost: 30);
        Send(Link);
        Game.PressKey(Key.Escape);
        // Escape closes the notice but leaves the battle paused, so the player decides when to
        // fight on.
        Assert.Equal((null, true), (Notice, PauseManager.instance!.isPaused));
    }

    void EnterAndListen()
    {
        Enter();
        Listen();
    }

    /// <summary>
    /// Call it after the scene has loaded. The second that is run lets both components start before
    /// a link arrives.
    /// </summary>
    void Listen()
    {
        var links = new SceneObject("Links");
        links.AddComponent<URLSchemeHandler>();
        links.AddComponent<GameLinkController>();
        Game.Run(1);
    }

    void Send(string link)
    {
        // The result is checked here, so a link that was not handed over fails at once and is not
        // mistaken for one the game ignored.
        Assert.True(LaunchLink.HandOver(link, Folders.Data));
        Game.Run(0.8f);
    }
}
