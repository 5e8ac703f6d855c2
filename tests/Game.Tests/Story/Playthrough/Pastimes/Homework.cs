/*
 * Works through three goals in the tower: seeing its pages, reading in the library and reordering
 * tricks. Each has an errand that is offered only while its goal is open. All of them press
 * buttons by name through the StoryPlayer, so they depend on the order in which the tower's pages
 * lead to each other.
 */
using Figwick.Collection;
using Figwick.Figures;

namespace Figwick.Game.Tests.Story;

/// <summary>Looks at every page of the tower, reads up on figures and tries new orders of tricks.</summary>
sealed class Homework(StoryPlayer hands) : Pastime
{
    /// <summary>
    /// Reflection collects the public constants of the controller, less the scene's name. Each must
    /// be a string, or the cast throws, and each becomes a goal, so a new page also needs a visit.
    /// </summary>
    static readonly string[] _pages =
    [
        .. typeof(VorlanTowerController).GetFields().Where(field => field.IsLiteral).Select(field => (string)field.GetRawConstantValue()!)
            .Except([VorlanTowerController.SceneName]),
    ];

    public override IEnumerable<string> Goals =>
        _pages.Except(hands.PagesSeen).Concat(Missing("PV2_DOYOURHOMEWORK", "PV2_PIMBLETINKERING"));

    public override IEnumerable<Errand> Errands
    {
        get
        {
            if (_pages.Except(hands.PagesSeen).Any()) yield return new("look around the tower", LookAround);
            if (Missing("PV2_DOYOURHOMEWORK").Any()) yield return new("read in the library", Read);
            if (Missing("PV2_PIMBLETINKERING").Any()) yield return new("reorder tricks", Tinker);
        }
    }

    /// <summary>
    /// The presses form one path: every button must exist on the page that the one before has led
    /// to.
    /// </summary>
    void LookAround()
    {
        hands.EnterTower("Awards");
        Press("TowerExit", "Accessories");
        hands.Tap(Tower.accessorySelect.accessoryPageController.pages[0].items[0].Object);
        Press("TowerExit", "TowerExit", "Library");
        hands.Tap(Tower.theLibrary.pageController.pages[0].items[0].Object);
        Press("TowerExit", "TowerExit", "Toybox", "Party1", "ModChip", "TowerExit", "Enhance");
    }

    void Press(params ReadOnlySpan<string> buttons)
    {
        foreach (string button in buttons) hands.Press(button);
    }

    void Read()
    {
        hands.EnterTower("Library");
        hands.Tap(Tower.theLibrary.pageController.pages[0].items[0].Object);
        // Pages are turned until the achievement is unlocked.
        hands.TurnPages("NextKind", () => !Missing("PV2_DOYOURHOMEWORK").Any());
    }

    void Tinker()
    {
        // First throws unless some figure has reached level 10.
        hands.OpenPageOf(Player.characters.First(figure => figure.level >= 10));
        while (Missing("PV2_PIMBLETINKERING").Any())
        {
            hands.Press("Customize");
            hands.TurnOrderRound();
        }
    }

    static VorlanTowerController Tower => VorlanTowerController.instance!;
}
