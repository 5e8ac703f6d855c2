using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests;

// Shops and tower.
public sealed partial class WindowTests
{
    /// <summary>
    /// Looked up at each use, so that it follows the active world: once a second game has started,
    /// it gives the player whom that game has loaded.
    /// </summary>
    static Player Player => Player.instance;
    static VorlanTowerController Tower => VorlanTowerController.instance!;

    [WindowFact]
    public void A_seventh_figure_is_bought_and_taken_into_the_party_by_the_mouse_alone()
    {
        List<CharacterDefinition> kinds = GameManager.instance.characterDatabase.characters;
        // Fills the party to its limit, so that the bought figure can only join after another has
        // left.
        foreach (CharacterDefinition kind in kinds.Where(kind => kind.isActive).TakeLast(Player.MostInParty))
        {
            Player.AddCharacter(kind, 1);
            Player.AddToParty(Player.characters[^1]);
        }
        // Brings the balance to exactly 5000 whatever it was: with 200 in hand it adds 4800. The
        // last check counts on this.
        Player.AddCurrency(5000 - Player.currency);
        // The tower's exit leads back to this scene, which the test waits for below.
        CityController.previousCityScene = "Test/Empty";
        Character benched = Player.activeParty[1];

        int price = BuyFromSecondRack();
        Character bought = Player.characters[^1];
        Press("Tower");
        _game.RunUntil(() => VorlanTowerController.instance && !LoadingScreenCover.isActive);
        Press("Toybox");
        CharacterSelectPortrait portrait = SceneObject.FindComponents<CharacterSelectPortrait>().Single(one => one.character == bought);
        Assert.False(bought.isViewed);
        // Throws the second figure, the benched one, out of its place to make room.
        _game.Flick(_game.Find("Party2"), new(10, 90));
        _game.Run(1);
        _game.Drag(portrait.Object.Position.AsVector2(), _game.Find("Party3"));
        // The first exit leaves the toybox, the second the tower itself.
        Press("TowerExit");
        _game.Tap("TowerExit");
        _game.RunUntil(() => Scenes.ActiveName == "Test/Empty");

        // Starts another game on the same data folder, so that the checks below see what was saved
        // and not what was still in memory. Figures are compared by uid because this game has
        // objects of its own.
        using var nextStart = new GameDriver(_game.World.Settings);
        int[] party = [.. Player.activeParty.Select(figure => figure.uid)];
        Assert.True(party.Length == Player.MostInParty && party.Contains(bought.uid) && !party.Contains(benched.uid));
        Assert.Equal(5000 - price, Player.currency);
    }

    [WindowFact]
    public void A_figure_is_chipped_fed_and_read_about_by_the_mouse_alone()
    {
        Player.standIn = Resources.Load<PlayerTestData>("Data/Test/Collector");
        Character figure = Player.activeParty[0];
        _game.Load(VorlanTowerController.SceneName);
        _game.Run(1);
        Press("Toybox");
        Photograph("toybox");
        Press("Party1");
        Photograph("figure");

        Press("ModChip");
        ModChipScreen chips = Tower.modChipScreen;
        _game.Drag(chips.modChipSelector.pages[0].items[0].Object.Position.AsVector2(), chips.dropTarget.Object.Position.AsVector2());
        // The chip is photographed while it is still going in; the figure only has to have it
        // after another 1.5 s.
        _game.Run(0.4f);
        Photograph("chip");
        _game.Run(1.5f);
        Assert.NotNull(figure.modChip);
        Press("TowerExit");

        Press("Enhance");
        _game.Tap(Tower.combineScreen.pageController.pages[0].items[0].Object.Position.AsVector2());
        _game.Run(1);
        Photograph("feeding");
        Press("Feed");
        Press("Confirm");
        // The points are checked once the sequence is over, which also leaves the screen free for
        // the exits that follow.
        _game.RunUntil(() => !Tower.combineScreen.rankUpSequenceActive);
        Assert.True(figure.shinyPoints > 0);

        while (Tower.CurPage != VorlanTowerController.TOP_MENU) Press("TowerExit");
        Press("Library");
        Photograph("library");
        _game.Tap(Tower.theLibrary.pageController.pages[0].items[0].Object.Position.AsVector2());
        Assert.Equal(VorlanTowerController.THE_LIBRARY_CHARACTER_VIEW, Tower.CurPage);

        TournamentDefinition won = Resources.Load<TournamentDefinition>("Data/Tournaments/BasinBowl")!;
        // Given directly instead of played for, and before Awards is opened, where it has to be
        // the first item.
        Player.AddCompletedTournament(won);
        while (Tower.CurPage != VorlanTowerController.TOP_MENU) Press("TowerExit");
        Press("Awards");
        Photograph("trophies");
        Assert.Same(won, Tower.awardsView.pages[0].items[0].definition);
    }

    [WindowFact]
    public void A_colour_is_sprayed_on_and_bought_by_the_mouse_alone()
    {
        Player.standIn = Resources.Load<PlayerTestData>("Data/Test/Collector");
        Character figure = Player.activeParty[0];
        RepaintColorSlot color = figure.characterDefinition.repaintSlots[0];
        // Noted before the purchase, so that the check can tell the exact cost.
        int tokens = Player.rainbowCurrency;
        _game.Load(RepaintController.SceneName);
        Press("Repaint");
        Press("Party1");
        _game.Tap("Color1");
        _game.Run(0.65f);
        Photograph("spray");
        Press("Buy");
        Assert.Equal((color.id, tokens - color.cost), (figure.repaintColorID, Player.rainbowCurrency));
    }

    /// <summary>Buys something in a shop, as far as the receipt. Gives its price.</summary>
    int BuyFromSecondRack()
    {
        ShopController shop = _game.OpenShop();
        _game.Run(1);
        Photograph("rack");
        // A flick to the left brings up the second rack, which is hangerRack 1 because racks count
        // from 0.
        _game.Flick(new(0, 60), new(-60, 0));
        _game.Run(1);
        ShopToyBox box = shop.allToyBoxes.First(one => one.hangerRack == 1 && one.CanSelectBox() && !one.blindBox && one.IsNewFigure());
        // Read before the box is bought, as the caller compares it with the balance.
        int price = box.Cost();
        _game.Tap(_game.PointOnBox(box));
        _game.Run(1);
        Photograph("close-up");
        Press("IntoCart");
        Press("Checkout");
        // The condition acts as well as asks: as long as Onward can't be tapped, each check taps
        // the screen to move the reveal along.
        _game.RunUntil(() =>
        {
            if (!_game.CanTap("Onward")) _game.Tap(new Vector2(0, 200));
            return _game.CanTap("Onward");
        });
        _game.Run(1);
        Photograph("reveal");
        Press("Onward");
        _game.RunUntil(() => _game.CanTap("Tower"));
        _game.Run(1);
        return price;
    }

    void Press(string button)
    {
        // Waits for the button first and rests 0.8 s afterwards, so that the next step doesn't
        // meet a screen still in motion.
        _game.TapWhenThere(button);
        _game.Run(0.8f);
    }
}
