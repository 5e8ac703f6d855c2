/*
 * Opens the awards room in a running game and checks which tournament's page is on show and how
 * its pictures and title look. Win writes a day and a completed tournament into the player, the
 * room is then opened, and AssertOnShow reads the one page in view. Tournaments, sorted by
 * tournamentOrder, supplies the order against which page indexes and dots are compared.
 */
using Figwick.Game.Tests.Collection;
using Figwick.Modes;

namespace Figwick.Game.Tests.Modes;

public sealed class TrophyRoomTests : TowerTest
{
    static AwardsView Room => Tower.awardsView;
    /// <summary>
    /// Single throws unless exactly one page is shown, so every check through it demands that too.
    /// </summary>
    static TrophyGroup OnShow => Shown(Room.pages).Single();

    static List<TournamentDefinition> Tournaments =>
        [.. Resources.LoadAll<TournamentDefinition>("Data/Tournaments").OrderBy(tournament => tournament.tournamentOrder)];

    /// <summary>
    /// Of the wins 6, 2 and 4 on days 3, 5 and 4, day 5 is the latest, so page 2 opens. With 5 and
    /// 7 both on day 0 the one added first decides. Without a win it is page 0.
    /// </summary>
    [Theory]
    [InlineData(new int[0], new int[0], 0)]
    [InlineData(new[] { 6, 2, 4 }, new[] { 3, 5, 4 }, 2)]
    [InlineData(new[] { 5, 7 }, new[] { 0, 0 }, 5)]
    public void It_opens_on_the_first_win_of_the_latest_day(int[] won, int[] days, int page)
    {
        foreach ((int tournament, int day) in won.Zip(days)) Win(Tournaments[tournament], day);
        Open("Awards");
        Assert.Equal((Tournaments[page], page), (OnShow.definition, Room.pageDots.toggleGroup.Index));
    }

    [Fact]
    public void The_record_of_a_tournament_that_is_no_more_opens_the_first_page()
    {
        Win(Tournaments[3], day: 1);
        // This win is the later one, so the room must fall back to page 0 and not to tournament 3,
        // the latest win that still has a page.
        Win(new() { tournamentName = "Forgotten" }, day: 2);
        Open("Awards");
        Assert.Same(Tournaments[0], OnShow.definition);
    }

    [Fact]
    public void What_is_not_won_is_black_and_nameless_until_it_is()
    {
        Open("Awards");
        AssertOnShow(Tournaments[0], isWon: false);

        Exit();
        Game.Run(1);
        Win(Tournaments[0], day: 1);
        Game.Tap("Awards");
        // Read before any more time runs, while the page is still far to the right.
        Assert.True(OnShow.Object.Position.X > 100, "It slides in");
        Game.Run(0.6f);
        AssertOnShow(Tournaments[0], isWon: true);

        Game.Flick(Vector2.Zero, new(-0.3f * Inch, 0));
        Game.Run(0.3f);
        AssertOnShow(Tournaments[1], isWon: false);
    }

    [Fact]
    public void Each_dot_leads_to_a_tournament_with_pictures_of_its_own()
    {
        Tournaments.ForEach(tournament => Win(tournament, day: 1));
        Open("Awards");
        foreach ((ToggleButton dot, TournamentDefinition tournament) in Room.pageDots.toggleGroup.Buttons.Zip(Tournaments))
        {
            Game.Tap(PointOf(dot));
            Game.Run(0.3f);
            AssertOnShow(tournament, isWon: true);
        }
        // The last dot has brought up the last page, so one more flick onwards must stay there and
        // not wrap round to the first.
        Game.Flick(Vector2.Zero, new(-Inch, 0));
        Game.Run(0.3f);
        Assert.Same(Tournaments[^1], OnShow.definition);
        Assert.Distinct(Tournaments.SelectMany(one => new[] { one.backgroundSprite, one.bannerSprite, one.bannerTopperSprite, one.trophySprite }));
    }

    static void Win(TournamentDefinition tournament, int day)
    {
        // The day goes first, because the win is expected to count for the day that is current
        // when it is added.
        Player.SetCurrentDay(day);
        Player.AddCompletedTournament(tournament);
    }

    static void AssertOnShow(TournamentDefinition tournament, bool isWon)
    {
        TrophyBanner banner = OnShow.banner;
        SpriteRenderer[] pictures = [OnShow.trophySprite, banner.bannerBacking, banner.bannerTopper];
        Assert.Equal([tournament.trophySprite, tournament.bannerSprite, tournament.bannerTopperSprite], pictures.Select(one => one.Sprite));
        Assert.All(pictures, picture => Assert.Equal(isWon ? Color.White : Color.Black, picture.Color));
        // A hidden title is read as null, whatever text it may still hold.
        Assert.Equal(isWon ? tournament.displayName : null, banner.title.IsActiveAndEnabled ? banner.title.Text : null);
    }
}
