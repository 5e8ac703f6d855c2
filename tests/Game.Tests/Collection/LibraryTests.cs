/*
 * Checks the tower's library: which kinds it lists, what it reveals about them and what opening a
 * page sets off. The constructor empties the player's record of acquired kinds, so a kind is
 * unknown until a test acquires it. The tests then open the library, mostly go to its first entry
 * through OpenFirst, and read the page's texts, the toy's tint, events and saved progress.
 */
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Economy;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Collection;

public sealed class LibraryTests : TowerTest
{
    public LibraryTests() => Player.charactersAcquired.Clear();

    static TheLibraryCharacterView Page => Tower.theLibraryCharacterView;
    static List<CharacterDefinition> Listed => Tower.theLibrary.pageController.filteredCharacterDefinitions;
    static Color ToyTint => Tower.modelViewer.toy!.GetComponent<Model>()!.Material.Color;

    [Fact]
    public void It_counts_what_was_acquired_and_lists_a_secret_only_then_and_last()
    {
        // The expected list is built from the database itself: active kinds that are not secret,
        // by library number. An acquired secret raises both halves of the count, from 2/N to
        // 3/N+1, and comes after the others.
        List<CharacterDefinition> all = GameManager.instance.characterDatabase.characters.FindAll(kind => kind.isActive);
        List<CharacterDefinition> open = [.. all.Where(kind => !kind.isSecret).OrderBy(kind => kind.libraryNumber)];
        foreach (CharacterDefinition kind in open[..2]) Player.AcquireCharacter(kind.uid);
        Open("Library");
        Assert.Equal(open, Listed);
        Assert.Equal($"2/{open.Count}", Tower.theLibrary.countText.Text);

        CharacterDefinition secret = AddKind(900, isSecret: true);
        Player.AcquireCharacter(secret.uid);
        Open("Library");
        Assert.Equal([.. open, secret], Listed);
        Assert.Equal($"3/{open.Count + 1}", Tower.theLibrary.countText.Text);
    }

    /// <summary>
    /// Four views raise four events but just one step of progress. The first view comes before the
    /// kind is acquired, the last kind in the list is never acquired, and the final view repeats
    /// one already counted.
    /// </summary>
    [Fact]
    public void An_unknown_kind_is_a_black_riddle_and_only_a_known_one_counts_as_read_once()
    {
        CharacterDefinition first = Kinds[0];
        List<int> viewed = [];
        EventMessenger.Instance.AddListener<ViewedCharacterInLibraryEvent>(evt => viewed.Add(evt.uid));
        Open("Library");
        OpenFirst();
        Assert.Equal(("??????", "#??", "??????"), (Page.nameText.Text, Page.libraryNumberText.Text, Page.classText.Text));
        Assert.Equal((false, Color.Black, 0), (Page.descriptionText.Object.IsActive, ToyTint, SaveUtility.GetInt("PV2_DOYOURHOMEWORK_PROGRESS")));

        Exit();
        Player.AcquireCharacter(first.uid);
        OpenFirst();
        // From the first entry, going back wraps to the last one, and going forward wraps to the
        // first again.
        Game.Tap("PreviousKind");
        Game.Tap("NextKind");
        Assert.Equal([first.uid, first.uid, Listed[^1].uid, first.uid], viewed);
        Assert.Equal((first.displayName, $"#{first.libraryNumber}"), (Page.nameText.Text, Page.libraryNumberText.Text));
        Assert.Equal((Color.White, 1), (ToyTint, SaveUtility.GetInt("PV2_DOYOURHOMEWORK_PROGRESS")));

        Exit();
        Assert.Empty(Tower.modelViewer.Object.Children);
    }

    /// <summary>
    /// Opening the page completes the mission, and autoCollect brings up the rewards at once.
    /// Seeing them through must not close or change the page beneath.
    /// </summary>
    [Fact]
    public void A_mission_that_asks_for_a_page_pays_and_leaves_the_page_open()
    {
        Player.AcquireCharacter(Kinds[0].uid);
        Player.AddMission(AddMission(new()
        {
            uid = 7001, sideType = MissionSideType.ViewFigureWiki, amountNeeded = 1, autoCollect = true, coinReward = 70,
        }).uid);
        _ = CommunicatorManager.instance;
        Open("Library");
        OpenFirst();
        Assert.Equal((true, true), (Player.HasMissionCompleted(7001), MissionRewards.areShown));
        Game.SeeRewardsThrough();
        Assert.Equal(Kinds[0].displayName, Page.nameText.Text);
    }

    [Fact]
    public void The_figures_page_lends_its_toy_and_gets_it_back()
    {
        Character figure = AddFigure(Kinds[0]);
        Player.AcquireCharacter(Kinds[0].uid);
        Open("Toybox");
        Game.Tap(PointOf(PortraitOf(figure)));
        // The single child and its unchanged figure show that the toy is handed over, not shown
        // twice. Only its height differs: -1.075 in the library and -0.86 back on the figure's
        // page. Stepping to other kinds is impossible in both places.
        foreach ((string button, float height) in new[] { ("ViewInLibrary", -1.075f), ("TowerExit", -0.86f) })
        {
            Game.Tap(button);
            Game.Run(0.5f);
            SceneObject toy = Assert.Single(Tower.modelViewer.Object.Children);
            Assert.Equal((figure, height), (toy.GetComponent<ShopFigureModel>()!.character, toy.LocalPosition.Y));
            Assert.False(Game.CanTap("NextKind"));
        }
    }

    /// <summary>
    /// Expects the library's list to be open or on its way back, and waits 0.6 seconds before it
    /// taps the first portrait.
    /// </summary>
    void OpenFirst()
    {
        Game.Run(0.6f);
        Game.Tap(PointOf(Shown(Tower.theLibrary.pageController.pages)[0]));
    }
}
