using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Collection;

public sealed class CharacterSelectTests : TowerTest
{
    static List<Character?> Listed => Shown(Grid.pages).ConvertAll(portrait => portrait.character);

    [Theory]
    [InlineData(5, -250, true)]
    [InlineData(6, -250, false)]
    [InlineData(5, -150, false)]
    public void A_new_figure_that_is_dropped_on_the_bar_joins_a_party_with_room(int party, float dropHeight, bool joins)
    {
        List<Character> figures = AddFigures(7);
        figures.Take(party).ToList().ForEach(Player.AddToParty);
        Open("Toybox");
        CharacterSelectPortrait seventh = PortraitOf(figures[6]);
        Assert.True(seventh.newIcon.Object.IsActive);
        Game.Press(PointOf(seventh));
        Game.Run(0.6f);
        Game.MoveTo(new Vector2(100, dropHeight));
        Game.Release();

        Assert.Equal(joins, Player.IsCharacterInParty(figures[6]));
        Assert.Equal((joins, !joins), (seventh.equippedSprite.Object.IsActive, seventh.newIcon.Object.IsActive));
        Assert.Equal(7, PortraitsInSight);
    }

    [Fact]
    public void Two_of_a_kind_are_a_folder_and_the_exit_leads_out_of_it_first()
    {
        (Character first, Character twin, Character other) = OpenToyboxWithTwins();
        CharacterSelectPortrait folder = Shown(Grid.pages)[0];
        Assert.Equal([null, other], Listed);
        Assert.Equal(("×2", true), (folder.folderNumText.Text, folder.newIcon.Object.IsActive));

        OpenFolder();
        Assert.Equal([first, twin], Listed);
        // Each of these takes the exit button over again.
        Game.Tap("LevelTab");
        Game.Tap("AllTab");
        Toybox.Init(Player);
        Assert.Equal([first, twin], Listed);

        Exit();
        Assert.Equal(VorlanTowerController.CHARACTER_SELECT, Tower.CurPage);
        Assert.Equal([null, other], Listed);
        Exit();
        Assert.Equal(VorlanTowerController.TOP_MENU, Tower.CurPage);
    }

    [Fact]
    public void The_tab_of_an_open_folder_closes_it()
    {
        Character other = OpenToyboxWithTwins().Other;
        OpenFolder();
        Game.Tap("AllTab");
        Assert.Equal([null, other], Listed);
        Assert.False(Tower.ignoreExitButtonFunction);
    }

    [Fact]
    public void An_open_folder_neither_hides_another_class_nor_keeps_the_exit_button_there()
    {
        Character fighter = AddOneOf(CharacterClass.MartialArts), beast = AddOneOf(CharacterClass.Beast);
        Character[] twins = [AddOneOf(CharacterClass.Cute), AddOneOf(CharacterClass.Cute)];
        Open("Toybox");
        OpenFolder();
        Game.Tap("ClassTab");
        Assert.Equal([fighter], Listed);

        Game.Tap("Cute");
        OpenFolder();
        Assert.Equal(twins, Listed);
        Game.Tap("Beast");
        Assert.Equal([beast], Listed);
        Exit();
        Assert.Equal(VorlanTowerController.TOP_MENU, Tower.CurPage);

        static Character AddOneOf(CharacterClass wanted) => AddFigure(Kinds.First(kind => kind.characterClass == wanted));
    }

    [Fact]
    public void A_full_bar_takes_nobody_until_a_flick_has_made_room()
    {
        List<Character> figures = AddFigures(7);
        figures.Take(6).ToList().ForEach(Player.AddToParty);
        Open("Toybox");
        Game.Tap("NewTab");
        Game.Drag(PointOf(PortraitOf(figures[6])), Bar with { X = -100 });
        Assert.Equal(6, Player.activeParty.Count);

        Game.Drag(PointOf(Tower.mySquad.slots[0]), PointOf(Tower.mySquad.slots[0]) + new Vector2(0, Inch));
        Assert.Equal(5, Player.activeParty.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_figure_opened_over_a_folder_leads_back_into_it(bool fromBar)
    {
        (Character first, Character twin, _) = OpenToyboxWithTwins();
        OpenFolder();
        Game.Tap(PointOf(fromBar ? Tower.mySquad.slots[0] : PortraitOf(twin)));
        Assert.Equal(VorlanTowerController.CHARACTER_VIEW, Tower.CurPage);
        Exit();
        Assert.Equal(VorlanTowerController.CHARACTER_SELECT, Tower.CurPage);
        Assert.Equal([first, twin], Listed);
        Exit();
        Assert.Equal(PageController.ViewMode.Folder, Grid.currentViewMode);
    }

    // The figures are of the levels 2, 9 and 5. The first is a favourite, and only the last has been viewed.
    [Theory]
    [InlineData("LevelTab", "9 5 2")]
    [InlineData("LevelTab LevelTab", "2 5 9")]
    [InlineData("LevelTab LevelTab LevelTab", "9 5 2")]
    [InlineData("LevelTab LevelTab NewTab LevelTab", "9 5 2")]
    [InlineData("NewTab", "9 2 5")]
    [InlineData("NewTab NewTab", "9 2 5")]
    [InlineData("NewTab NewTab NewTab", "5 2 9")]
    [InlineData("FavoritesTab", "2")]
    [InlineData("FavoritesTab AllTab", "5 9 2")]
    public void Tabs_choose_and_order(string taps, string levels)
    {
        AddFigure(Kinds[2], level: 2).isFavorite = true;
        AddFigure(Kinds[1], level: 9);
        AddFigure(Kinds[0], level: 5).isViewed = true;
        Open("Toybox");
        foreach (string tab in taps.Split(' ')) Game.Tap(tab);
        Assert.Equal(levels, string.Join(' ', Listed.Select(figure => figure!.level)));
        Assert.Equal<Character?>(Listed, Grid.masterListCharacters);
    }

    [Fact]
    public void Each_class_button_lists_its_class()
    {
        List<Character> figures = [.. Kinds.DistinctBy(kind => kind.characterClass).Select(kind => AddFigure(kind))];
        Open("Toybox");
        Assert.False(Game.CanTap("Cute"));
        Game.Tap("ClassTab");
        Assert.Equal(CharacterClass.MartialArts, Listed.Single()!.characterDefinition.characterClass);
        foreach (Character figure in figures.Where(figure => figure.characterDefinition.characterClass != CharacterClass.None))
        {
            Game.Tap($"{figure.characterDefinition.characterClass}");
            Assert.Equal([figure], Listed);
        }
    }

    [Fact]
    public void A_portrait_keeps_up_with_its_figure_and_with_no_other()
    {
        CharacterDefinition kind = Kinds.First(kind => kind.repaintSlots.Count > 0);
        Character figure = AddFigure(kind), other = AddFigure(Kinds[^1], level: 3);
        Open("Toybox");
        CharacterSelectPortrait portrait = PortraitOf(figure);
        figure.repaintColorID = kind.repaintSlots[0].id;
        Assert.Equal(PointOf(portrait.favoriteIcon), PointOf(portrait.repaintIcon));
        figure.level = kind.levelTable.maxLevel;
        figure.isFavorite = true;
        Assert.Equal(21, portrait.favoriteIcon.Object.LocalPosition.Y - portrait.repaintIconBacking.Object.LocalPosition.Y);
        Assert.Equal((VYGColors.MAX_LEVEL_TEXT_COLOR, portrait.xpFillMaxWidth), (portrait.levelText.Color, portrait.xpFillSprite.Width));

        portrait.Init(other);
        figure.isViewed = true;
        Assert.Equal("LVL 3", portrait.levelText.Text);
        Assert.False(portrait.repaintIcon.Object.ActiveInHierarchy || portrait.favoriteIcon.Object.IsActive);
    }

    (Character First, Character Twin, Character Other) OpenToyboxWithTwins()
    {
        (Character first, Character twin, Character other) = (AddFigure(Kinds[0]), AddFigure(Kinds[0]), AddFigure(Kinds[1]));
        Player.AddToParty(other);
        Open("Toybox");
        return (first, twin, other);
    }

    void OpenFolder() => Game.Tap(PointOf(Shown(Grid.pages).Single(portrait => portrait.folderIcon.Object.IsActive)));
}
