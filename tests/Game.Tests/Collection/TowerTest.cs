using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Save;

namespace Figwick.Game.Tests.Collection;

/// <summary>A player in the tower, and a hand for its grids.</summary>
public abstract class TowerTest : PlayerTest
{
    /// <summary>In units of the interface.</summary>
    protected const float Inch = 129;

    protected static readonly Vector2 Bar = new(0, -250);

    protected TowerTest()
    {
        foreach (Character starter in Player.characters.ToList()) Player.RemoveCharacterFromAll(starter);
    }

    protected static VorlanTowerController Tower => VorlanTowerController.instance!;
    protected static CharacterSelect Toybox => Tower.characterSelect;
    protected static PageController Grid => Toybox.pageController;

    /// <summary>In the library's order.</summary>
    protected static List<CharacterDefinition> Kinds =>
    [
        .. GameManager.instance.characterDatabase.characters
            .Where(kind => kind.canUseInBattle && !kind.isSecret).OrderBy(kind => kind.libraryNumber),
    ];

    /// <summary>One figure each of so many kinds.</summary>
    protected static List<Character> AddFigures(int count) => [.. Kinds.Take(count).Select(kind => AddFigure(kind))];

    protected static Vector2 PointOf(Component shown) => shown.Object.Position.AsVector2();

    protected static List<T> Shown<T>(IReadOnlyList<Page<T>> pages) where T : Component =>
        [.. pages.SelectMany(page => page.items).Where(portrait => portrait.Object.IsActive)];

    protected static CharacterSelectPortrait PortraitOf(Character figure) =>
        Shown(Grid.pages).Single(portrait => portrait.character == figure);

    /// <summary>How many portraits are in sight, lifted ones included.</summary>
    protected static int PortraitsInSight =>
        SceneObject.FindComponents<CharacterSelectPortrait>().Count(portrait => portrait.IsActiveAndEnabled);

    protected void Open(string button)
    {
        Game.Load(VorlanTowerController.SceneName);
        Game.Run(1.5f);
        Game.Tap(button);
        Game.Run(0.6f);
    }

    protected void Exit() => Game.Tap("TowerExit");
}
