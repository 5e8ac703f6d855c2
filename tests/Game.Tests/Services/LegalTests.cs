/*
 * Tests the consent gate, the viewers for terms and privacy, and the rule that the browser opens
 * web addresses alone. The constructor serves a page with both texts and the dates 100 and 200,
 * but the game does not know the server until StartOnline sets its addresses. Without them it
 * shows its packaged texts, or a copy that an earlier online start has saved. Accept and
 * StartOnline both begin with a Restart, so what carries over from one to the next is what the
 * game has stored.
 */
using Figwick.Services;

namespace Figwick.Game.Tests.Services;

public sealed class LegalTests : ServiceTest
{
    const string Dates = "/legal/dates.json", Page = "/legal/terms.html";
    /// <summary>
    /// The two anchors are written in different ways, an unquoted id and a named link, and the
    /// viewer has to find both.
    /// </summary>
    const string BothTexts = "<h1 id=terms>Be nice</h1><p>Always.</p><h1><a name='privacy'></a>Be private</h1>";

    public LegalTests()
    {
        Server.Serve(Page, BothTexts);
        ServeDates(privacy: 100, terms: 200);
    }

    static PageView View => SceneObject.FindComponent<PageView>()!;
    /// <summary>
    /// Content lies at negative heights and moves up by the offset as it scrolls. With an offset of
    /// 120, the first label lower than -120 is the top line.
    /// </summary>
    static string TopLine =>
        View.area.Content.GetComponentsBelow<Label>().First(label => label.Object.LocalPosition.Y < -View.area.Offset).Text;
    /// <summary>
    /// False while a page covers the button, so it also tells whether a viewer is open over the
    /// gate.
    /// </summary>
    bool Asks => Scenes.ActiveName == ConsentGate.SceneName && Game.CanTap("Accept");

    [Fact]
    public void The_first_start_asks_and_shows_both_texts_and_the_second_does_not()
    {
        Game.Load(ConsentGate.SceneName);
        Assert.False(Asks);
        Game.Step(2);
        foreach ((string button, string heading) in new[] { ("Terms", "The rules of the playroom"), ("Privacy", "Your toys, your business") })
        {
            Read(button);
            Assert.Equal((heading, false), (TopLine, Asks));
            Game.Drag(new Vector2(0, -100), new Vector2(0, 100));
            Assert.NotEqual(heading, TopLine);
            Game.PressKey(Key.Escape);
        }
        Game.TapWhenThere("Accept");
        Game.WaitForTitle();

        // The title's link and the page's close button lie in one place.
        Game.Run(1);
        Vector2 link = Game.Find("Privacy");
        // In the first round the second tap of the pair falls on the close button that has just
        // appeared, and must not close the page. In the second round it falls on the link again,
        // and must not reopen it.
        foreach (bool opens in new[] { true, false })
        {
            Game.DoubleTap(link);
            Assert.Equal(opens, WebViewModalPresenter.IsOpen);
            Game.Run(0.5f);
        }

        Restart();
        Game.Load(ConsentGate.SceneName);
        Game.RunUntil(() => Scenes.ActiveName == "InitTwo", 1);
    }

    [Fact]
    public void As_it_comes_the_game_asks_no_server_and_opens_no_browser()
    {
        Cities.SkipOpening();
        Game.Load(ConsentGate.SceneName);
        Game.TapWhenThere("Accept");
        Game.WaitForTitle();
        const string Way = "Privacy Escape Settings TermsOfUse Escape PrivacyPolicy CloseLegalPage GameSettings Escape Credits";
        // The key must close the page alone: under it the title would ask whether to quit, and cover the next button.
        foreach (string button in $"{Way} Escape Escape".Split())
        {
            Game.Run(1);
            // Checked at the start of each round, so it judges the state that the button before
            // has left.
            Assert.False(Game.CanTap("MoreGames"));
            if (button == "Escape") Game.PressKey(Key.Escape);
            else Game.Tap(button);
        }
        Game.LeaveTitle();
        Game.TapWhenThere("PauseButton");
        Game.Minimize(1);
        Assert.Empty(Game.Requests.Concat(Game.BrowserPages));
    }

    [Theory]
    [InlineData(100, 200, false)]
    [InlineData(99, 0, false)]
    [InlineData(101, 200, true)]
    [InlineData(50, 201, true)]
    public void Only_a_newer_date_asks_again_until_it_is_accepted(int privacy, int terms, bool asks)
    {
        // Stores the constructor's dates, 100 and 200, as accepted. One newer date is enough to
        // ask again, while older ones, as in 99 and 0, are ignored.
        Accept();
        ServeDates(privacy, terms);
        StartOnline();
        Assert.Equal(asks, Asks);
        if (!asks) return;
        Accept();
        // The stored privacy date never goes back: after 50 and 201 it is still 100, beside 201
        // for the terms. Accept restarts the game first, so the question also survives a restart
        // without an answer.
        Assert.Equal((Math.Max(100, privacy), terms), (Preferences.GetInt("PrivacyUpdate"), Preferences.GetInt("TermsUpdate")));
    }

    [Theory]
    [InlineData(500, """{"legal":{"touUpdate":999}}""")]
    [InlineData(200, "<html>nonsense")]
    [InlineData(200, "null")]
    [InlineData(200, """{"Legal":{"touUpdate":999}}""")]
    [InlineData(LoopbackServer.Silence, "")]
    public void An_accepted_player_gets_past_a_broken_server(int status, string body)
    {
        // With 200 accepted, a date of 999 would ask again if it were read. The rows that contain
        // it show that neither the body of an error nor a wrongly capitalised name counts.
        Accept();
        Server.Serve(Dates, body, status);
        StartOnline(failsOnErrors: false);
        Assert.StartsWith("Init", Scenes.ActiveName);
    }

    [Theory]
    [InlineData(500, 1)]
    [InlineData(200, 0)]
    [InlineData(200, WebRequest.MostBytes + 1)]
    public void Offline_the_last_good_download_shows(int laterStatus, int laterLength)
    {
        // Saves the good page. The second start then meets an error, an empty page or one byte too
        // many, none of which may replace the saved copy.
        StartOnline();
        Server.Serve(Page, new string('x', laterLength), laterStatus);
        StartOnline(failsOnErrors: false);
        // Restart clears the addresses, so the game can ask nobody. "Be private" comes from the
        // served page and not from the packaged text, which proves that the saved copy is shown.
        Restart();
        Game.Load(ConsentGate.SceneName);
        Read("Privacy");
        Assert.Equal("Be private", TopLine);
        Assert.Empty(Game.Requests);
    }

    [Fact]
    public void The_viewer_shows_the_online_page_at_its_anchor_but_no_error_page()
    {
        StartOnline(failsOnErrors: false);
        // Changes the heading's words but not the anchor, whose name is "privacy". "Be quiet" can
        // then come from a fresh download alone, not from the copy saved at the start.
        Server.Serve(Page, BothTexts.Replace("private", "quiet"));
        Read("Terms");
        Assert.Equal("Be nice", TopLine);
        WebViewModalPresenter.OfGate()!.PrivacyClicked();
        Game.Run(0.5f);
        Assert.Equal(("Be quiet", 3), (TopLine, View.Paragraphs.Count()));
        Game.Tap("CloseLegalPage");

        Server.Serve(Page, "Oops", 503);
        Read("Terms");
        // A server that answers with an error leaves the viewer empty: it shows neither "Oops" nor
        // the saved copy.
        Assert.Empty(View.Paragraphs);
        Game.Tap("CloseLegalPage");

        Server.Dispose();
        Read("Privacy");
        // With no server at all, the copy from the start is shown. It still says "private", so
        // reading the changed page above did not overwrite it.
        Assert.Equal("Be private", TopLine);
    }

    [Theory]
    [InlineData("<!DOCTYPE html><title>T</title><style>p{}</style><p>a <b>b</b>\n c<br/>d", "a b c|d")]
    [InlineData("a<SCRIPT>if (1<2) go('<p>')</SCRIPT><!-- <p>old --> &amp; 1 < 2<script>b", "a & 1 < 2")]
    [InlineData("<img src='http://localhost/x'>&lt;size=900&gt;", "<size=900>")]
    public void Of_a_page_only_the_words_are_taken(string html, string paragraphs)
    {
        Server.Serve(Page, html);
        StartOnline();
        Game.Requests.Clear();
        Read("Terms");
        Assert.Equal(paragraphs, string.Join('|', View.Paragraphs));
        // Counts the characters that the labels really lay out. If a label took "<size=900>" as
        // markup, its ten characters would be missing from the sum.
        Assert.Equal(paragraphs.Replace("|", "").Length, View.area.Content.GetComponentsBelow<Label>().Sum(label => label.CharacterCount));
        // The page itself is the one request, so the picture it names was not fetched.
        Assert.Single(Game.Requests);
    }

    [Theory]
    [InlineData("https://www.example.test/a b", "https://staging.example.test/a%20b")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("/bin/sh", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("", null)]
    public void Only_web_addresses_reach_the_browser(string address, string? opened)
    {
        var opener = new OpenURL { staging = new() };
        opener.staging.toggleStaging();
        opener.openURL(address);
        // Gives null when no page was opened and throws if there were several, so an address may
        // open one page at most.
        Assert.Equal(opened, Game.BrowserPages.SingleOrDefault());
    }

    [Fact]
    public void The_small_popup_opens_the_pages_and_goes_when_accepted()
    {
        Game.Load("Test/ToSPopup");
        Read("Privacy");
        Assert.Equal("Your toys, your business", TopLine);
        Game.Tap("CloseLegalPage");
        Game.TapWhenThere("Accept");
        Assert.Equal((1, false), (Preferences.GetInt("AcceptedTerms"), Game.CanTap("Accept")));
    }

    [Theory]
    [InlineData(200, "Be private")]
    [InlineData(404, "Your toys, your business")]
    public void The_older_viewer_falls_back_on_the_packaged_texts(int status, string heading)
    {
        // The same body is sent with both statuses, so it is the 404 that turns the viewer to the
        // packaged text.
        Server.Serve(Page, BothTexts, status);
        PublisherSettings.Instance.legalPageAddress = Server.AddressOf(Page);
        Game.Load("Test/WebView");
        Game.Step();
        Assert.Equal(heading, TopLine);
        Game.Tap("Close");
        Assert.Null(SceneObject.FindComponent<PageView>());
    }

    void ServeDates(int privacy, int terms) =>
        Server.Serve(Dates, $$$"""{"legal":{"privacyUpdate":{{{privacy}}},"touUpdate":{{{terms}}}}}""");

    /// <summary>
    /// The addresses are set after Restart, which clears them, and before Load, because the gate
    /// asks for the dates as it opens.
    /// </summary>
    void StartOnline(bool failsOnErrors = true)
    {
        Restart();
        Game.FailsOnErrors = failsOnErrors;
        PublisherSettings.Instance.legalDatesAddress = Server.AddressOf(Dates);
        PublisherSettings.Instance.legalPageAddress = Server.AddressOf(Page);
        Game.Load(ConsentGate.SceneName);
        Game.Step(2);
    }

    void Accept()
    {
        StartOnline();
        Game.Tap("Accept");
    }

    void Read(string button)
    {
        Game.TapWhenThere(button);
        Game.Run(0.5f);
    }
}
