/*
 * Exercises the paged grid of portraits in the toybox: filling pages, swiping, lifting portraits,
 * tapping and using the dots. A page holds nine portraits. Each test adds its figures before it
 * opens the toybox, then moves the pointer by distances in Inch over a set time, since the grid
 * tells taps, swipes and lifts apart by length and duration. A wait of 0.3 seconds lets a page
 * turn come to rest before pageIndex and IsSettled are read.
 */
using Figwick.Collection;
using Figwick.Figures;

namespace Figwick.Game.Tests.Collection;

public sealed class PagedGridTests : TowerTest
{
    static readonly Vector2 _right = new(140, 0), _left = new(-140, 0);

    [Theory]
    [InlineData(0, "1/1", 0)]
    [InlineData(9, "1/1", 9)]
    [InlineData(10, "1/2", 9)]
    public void Nine_figures_fill_a_page(int figures, string number, int portraits)
    {
        AddFigures(figures);
        Open("Toybox");
        Assert.Equal(number, Grid.pageNumberText!.Text);
        // The text after "1/" is the number of pages, and there must be as many dots. With ten
        // figures the first page still shows nine portraits and the tenth waits on the second.
        Assert.Equal(number[2..], $"{Grid.pageDots.toggleGroup.Buttons.Count}");
        Assert.Equal(portraits, Shown(Grid.pages).Count);
    }

    /// <summary>
    /// The rows enclose two limits. Between 0.45 and 0.55 inches a quick move becomes a swipe, and
    /// between 0.6 and 1 second a move of 0.55 inches stops being one. A slow pull of 1.9 inches
    /// ends nearest to page one, and a quick one of 2.1 inches still turns a single page.
    /// </summary>
    [Theory]
    [InlineData(0.55f, 0.15f, 1)]
    [InlineData(0.45f, 0.15f, 0)]
    [InlineData(0.55f, 0.6f, 1)]
    [InlineData(0.55f, 1, 0)]
    [InlineData(1.9f, 2, 1)]
    [InlineData(2.1f, 0.1f, 1)]
    public void A_swipe_turns_one_page_and_a_slow_drag_settles_on_the_nearest(float inches, float seconds, int page)
    {
        AddFigures(27);
        Open("Toybox");
        Game.Press(_right);
        Game.MoveTo(_right - new Vector2(inches * Inch, 0), seconds);
        Game.Release();
        Game.Run(0.3f);

        Assert.Equal((page, true), (Grid.pageIndex, Grid.IsSettled));
        Assert.Equal($"{page + 1}/3", Grid.pageNumberText!.Text);
        Assert.Equal(Grid.filteredCharacters.GetRange(9 * page, 9), Shown(Grid.pages).Select(portrait => portrait.character));
    }

    /// <summary>
    /// A pull of 80 scrolls by 80 where there is a page to go to, but by 40 past the first or the
    /// last page. None of these pulls goes far enough to turn the page, so the grid returns to
    /// where it was.
    /// </summary>
    [Theory]
    [InlineData(0, 1, -40)]
    [InlineData(0, -1, 80)]
    [InlineData(1, -1, 40)]
    public void Past_its_ends_it_follows_at_half_speed_and_springs_back(int page, int way, float moved)
    {
        AddFigures(10);
        Open("Toybox");
        Grid.pageIndex = page;
        Game.Run(0.3f);
        // The distance is measured from where BeginDrag leaves the pointer, as the stretch that
        // starts the drag does not scroll the grid.
        Game.MoveTo(BeginDrag(way > 0 ? _left : _right, way) + new Vector2(80 * way, 0), 1);
        Assert.Equal(moved, Grid.scrollPos - page * Grid.pageWidth, 0.1f);
        Game.Release();
        Game.Run(0.3f);
        Assert.Equal((page, true), (Grid.pageIndex, Grid.IsSettled));
    }

    /// <summary>
    /// Holding lifts a portrait somewhere between 0.4 and 0.55 seconds. A quick vertical pull lifts
    /// it between 0.45 and 0.55 inches, up as well as down.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 0, false)]
    [InlineData(0.55f, 0, true)]
    [InlineData(0.1f, -0.45f, false)]
    [InlineData(0.1f, -0.55f, true)]
    [InlineData(0.1f, 0.55f, true)]
    public void A_portrait_comes_loose_when_it_is_held_or_pulled(float seconds, float inches, bool isLifted)
    {
        Character figure = AddFigures(5)[4];
        Open("Toybox");
        Character? lifted = null;
        Grid.DragStarted += copy => lifted = copy.character;
        Game.Press(PointOf(PortraitOf(figure)));
        Game.MoveTo(PointOf(PortraitOf(figure)) + new Vector2(0, inches * Inch), seconds);
        Assert.Equal(isLifted ? figure : null, lifted);
    }

    [Fact]
    public void Members_of_the_party_and_folders_stay_in_the_chest()
    {
        Player.AddToParty(AddFigures(2)[0]);
        AddFigure(Kinds[1]);
        Open("Toybox");
        foreach (CharacterSelectPortrait portrait in Shown(Grid.pages))
        {
            Game.Press(PointOf(portrait));
            // One inch in one second is beyond both limits at which a free portrait comes loose,
            // so the refusal is due to what the portrait stands for.
            Game.MoveTo(PointOf(portrait) - new Vector2(0, Inch), 1);
            Assert.False(Grid.IsDraggingPortrait);
            Game.Release();
        }
    }

    [Fact]
    public void A_tap_chooses_nothing_when_it_has_moved_or_the_grid_still_slides()
    {
        AddFigures(18);
        Open("Toybox");
        // A quarter of an inch is too short for a swipe but too long for a tap.
        Game.Drag(Vector2.Zero, new(0.25f * Inch, 0));
        Grid.pageIndex = 1;
        // The slide to the next page is still under way after 0.2 seconds, so the tap in the
        // middle must be ignored.
        Game.Run(0.2f);
        Game.Tap(Vector2.Zero);
        Game.Run(0.3f);
        Assert.Equal((VorlanTowerController.CHARACTER_SELECT, 1, true), (Tower.CurPage, Grid.pageIndex, Grid.IsSettled));
    }

    /// <summary>
    /// The first tap lands while the grid takes no input. If its portrait were remembered, the
    /// later tap on an empty place would open that figure.
    /// </summary>
    [Fact]
    public void A_portrait_that_was_tapped_while_the_grid_was_off_is_not_chosen_by_a_later_tap_beside_it()
    {
        Character figure = AddFigures(1)[0];
        Open("Toybox");
        Grid.uiItem.Enabled = false;
        Game.Tap(PointOf(PortraitOf(figure)));
        Grid.uiItem.Enabled = true;
        Game.Tap(new Vector2(100, -100));
        Assert.Equal(VorlanTowerController.CHARACTER_SELECT, Tower.CurPage);
    }

    /// <summary>
    /// Two hundred figures need 23 pages, so the last index is 22. The level tab is chosen so that
    /// figures of one kind are not gathered in folders. Just 18 portrait objects may exist, enough
    /// for two pages, which shows that they are reused while paging.
    /// </summary>
    [Theory]
    [InlineData(true, 22)]
    [InlineData(false, 0)]
    public void All_dots_of_two_hundred_figures_are_in_reach(bool dotsWork, int page)
    {
        for (int i = 0; i < 200; i++) AddFigure(Kinds[i % 20]);
        Open("Toybox");
        Game.Tap("LevelTab");
        Grid.dotNavigationEnabled = dotsWork;
        Vector2 last = PointOf(Grid.pageDots.toggleGroup.Buttons[^1]);
        Assert.InRange(last.X, 100, 130);
        Game.Tap(last);
        Game.Run(0.3f);

        Assert.Equal((page, page), (Grid.pageIndex, Grid.pageDots.toggleGroup.Index));
        Assert.Equal(18, Grid.Object.GetComponentsBelow<CharacterSelectPortrait>(inactiveToo: true).Count);
    }

    /// <summary>
    /// Thirty figures would need four pages if each had its own place. The expected "2/2" comes
    /// from figures of one kind sharing one.
    /// </summary>
    [Fact]
    public void Turning_to_a_figure_in_a_folder_finds_the_folder_s_page()
    {
        Character last = AddFigures(10)[^1];
        for (int i = 0; i < 20; i++) AddFigure(Kinds[0]);
        Open("Toybox");
        Grid.GoToPageWithCharacter(last);
        Game.Run(0.3f);
        Assert.Equal("2/2", Grid.pageNumberText!.Text);
        Assert.Contains(PortraitOf(last), Grid.GetPageWithCharacter(last)!.items);
    }

    [Fact]
    public void A_lifted_portrait_goes_when_its_page_does()
    {
        Character figure = AddFigures(1)[0];
        Open("Toybox");
        Game.Press(PointOf(PortraitOf(figure)));
        Game.MoveTo(Bar);
        // The exit is called directly because the pointer is still holding the portrait. Releasing
        // it over the bar afterwards must not add the figure to the party.
        Tower.HandleOnExitClick();
        Game.Release();
        Assert.Equal(0, PortraitsInSight);
        Assert.Empty(Player.activeParty);
    }

    [Theory]
    [InlineData(720, 960)]
    [InlineData(432, 960)]
    public void In_every_window_all_portraits_and_tabs_can_be_tapped(int width, int height)
    {
        AddFigures(9);
        Open("Toybox");
        // The window changes while the toybox is already open, so the open page itself has to
        // adapt.
        Game.Resize(width, height);
        Game.Step(2);
        List<SceneObject> inReach = Game.FindAll().ConvertAll(found => found.Target);
        Assert.All(Shown(Grid.pages), portrait => Assert.Contains(portrait.Object, inReach));
        Assert.All(Toybox.filterButtons.Buttons, tab => Assert.Contains(tab.Object, inReach));
    }

    /// <returns>Where the pointer is then.</returns>
    Vector2 BeginDrag(Vector2 from, int way)
    {
        // 0.51 inches lies just past the half inch at which a drag begins, so later movement
        // counts in full.
        Vector2 start = from + new Vector2(0.51f * Inch * way, 0);
        Game.Press(from);
        Game.MoveTo(start, 0);
        return start;
    }
}
