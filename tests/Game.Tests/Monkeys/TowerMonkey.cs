/*
 * Plays the tower at random and checks after each deed that its books still balance. Play first
 * fills the player's collection and listens for coins and lost figures, then repeats a cycle of
 * entering if need be, doing one deed and checking. The listeners raise the counters while a deed
 * runs, and Check compares them afterwards, so a coin without a pawned figure shows up at once.
 * The counters belong to the whole run and are never reset on leaving the tower.
 */
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// Taps, drags and swipes through the tower with forty figures, and comes back whenever it has left. Each figure that goes may bring
/// coins or shine, once.
/// </summary>
sealed class TowerMonkey(int seed) : RandomHand(seed)
{
    const int DeedsBetweenExits = 150;
    const string Exit = "TowerExit";
    /// <summary>Left to chance, it would hardly ever feed, pawn or visit the trophies.</summary>
    static readonly string[] _favourites = ["Feed", "Confirm", "Enhance", "Awards"];

    /// <summary>
    /// Counts how often the purse grew and how often a figure's shine changed, not the amounts.
    /// </summary>
    int _payments, _shines;
    readonly HashSet<Character> _gone = [];

    public HashSet<string> PagesSeen { get; } = [];
    public int Pawned { get; private set; }
    public int Fed { get; private set; }

    static Player Player => Player.instance;
    static VorlanTowerController Tower => VorlanTowerController.instance!;
    /// <summary>
    /// False as soon as the exit has begun, even while the controller still exists, so that no deed
    /// is judged halfway out.
    /// </summary>
    static bool IsInside => VorlanTowerController.instance is { startedExitToCity: false };

    public void Play(int deeds) => PlayGame(() =>
    {
        CityController.previousCityScene = "Test/Empty";
        KeepBooks();
        for (int done = 1; done <= deeds; done++)
        {
            if (!IsInside) Enter();
            Act();
            Check();
            if (done % DeedsBetweenExits == 0) WalkOut();
        }
    });

    void KeepBooks()
    {
        PlayerTestData collector = Resources.Load<PlayerTestData>("Data/Test/Collector")!;
        foreach (CharacterData figure in collector.characters) Player.AddCharacter(figure);
        foreach (Character figure in Player.characters.Take(4)) Player.AddToParty(figure);
        foreach (InventoryItemData chips in collector.inventory) Player.AddItem(chips.itemID, chips.count);
        foreach (int accessory in collector.accessoriesAcquired) Player.AddAccessory(accessory);
        Player.AddCurrency(collector.currency);
        Player.AddCompletedTournament(Resources.Load<TournamentDefinition>("Data/Tournaments/OddSockOpen")!);

        // Read after the collector's coins have been added, so that this gift isn't taken for a
        // payment. From 100 to 150 counts as one payment, from 150 to 120 as none, but the balance
        // is remembered both times.
        int coins = Player.currency;
        Player.CurrencyUpdated += now => (_payments, coins) = (_payments + (now > coins ? 1 : 0), now);
        Player.CharacterRemoved += figure =>
        {
            Assert.True(_gone.Add(figure), "A figure has gone twice");
            // The page that is open when the figure goes decides: on the character view it was
            // pawned, anywhere else it was fed.
            if (Tower.CurPage == VorlanTowerController.CHARACTER_VIEW) Pawned++;
            else Fed++;
        };
    }

    void Enter()
    {
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        Game.Load(VorlanTowerController.SceneName);
        Game.ChoosePace();
    }

    void Act()
    {
        var targets = Game.FindAll();
        if (Chance(0.5)) targets.RemoveAll(one => one.Target.Name == Exit);
        var favourites = targets.FindAll(one => _favourites.Contains(one.Target.Name));
        Vector2 Target() => targets.Count > 0 && Chance(0.85) ? OneOf(targets).Point : Anywhere();
        Note($"is on {Tower.CurPage}");
        // Taken before the deed and keyed by the figure itself, so that a figure which is removed
        // meanwhile can still be compared. One whose rank and points both change counts once.
        var shine = Player.characters.ToDictionary(figure => figure, figure => (figure.shinyRank, figure.shinyPoints));
        Fiddle(favourites.Count > 0 && Chance(0.3) ? OneOf(favourites).Point : Target(), Target);
        _shines += shine.Count(before => before.Value != (before.Key.shinyRank, before.Key.shinyPoints));
    }

    void Check()
    {
        Assert.Equal(Pawned, _payments);
        // A feeding may leave the shine as it was, but shine without a feeding is an error.
        Assert.InRange(_shines, 0, Fed);
        Assert.All(Player.activeParty, figure => Assert.Contains(figure, Player.characters));
        if (!IsInside) return;
        PagesSeen.Add(Tower.CurPage);
        if (Tower.CurPage != VorlanTowerController.CHARACTER_VIEW) return;
        Character shown = Tower.characterView.character!;
        Assert.Contains(shown, Player.characters);
        Assert.Same(shown, Assert.Single(Tower.modelViewer.Object.GetComponentsBelow<ShopFigureModel>()).character);
    }

    /// <summary>Leaves by the exit button, and closes whatever covers it.</summary>
    void WalkOut()
    {
        Note("walks out");
        // A hundred taps with 0.4 seconds after each give it 40 seconds of play before the tower
        // counts as locked.
        for (int taps = 0; IsInside; taps++)
        {
            if (taps == 100) throw new GameFailure($"There is no way out of {Tower.CurPage}");
            var targets = Game.FindAll();
            if (Tower.exitButton.Enabled && Game.CanTap(Exit)) Game.Tap(Exit);
            else Game.Tap(targets.Count > 0 ? OneOf(targets).Point : Vector2.Zero);
            Game.Run(0.4f);
        }
    }
}
