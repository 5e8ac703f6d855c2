/*
 * Plays random deeds in the repaint shop and looks after each one whether figures and colours
 * still agree. Play hands out figures, a party and currency, then loops: it enters the shop again
 * whenever that is gone or closing, picks a target or any point, and lets Fiddle of the base class
 * act on it. ColorsBought is only set once all deeds are done, so it is of use after Play.
 */
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// Fiddles with all there is at the painter's. No figure may end up in a colour that it doesn't own, or be left standing.
/// </summary>
sealed class PaintMonkey(int seed) : RandomHand(seed)
{
    static Player Player => Player.instance;

    public int ColorsBought { get; private set; }

    public void Play(int deeds) => PlayGame(() =>
    {
        CityController.previousCityScene = "Test/Empty";
        foreach (CharacterData figure in Resources.Load<PlayerTestData>("Data/Test/Collector")!.characters.Take(5))
            Player.AddCharacter(figure);
        // ToList matters: the query reads the party lazily, and the loop adds to it. A party of
        // six or more gets nobody, since Take then yields nothing.
        foreach (Character figure in Player.characters.Except(Player.activeParty).Take(6 - Player.activeParty.Count).ToList())
            Player.AddToParty(figure);
        Player.AddRainbowCurrency(200);
        for (int done = 0; done < deeds; done++)
        {
            if (RepaintController.instance is not { exitingScene: false }) Enter();
            var targets = Game.FindAll();
            // In seven of ten deeds the ways out are left alone, or the visits would be short.
            if (Chance(0.7)) targets.RemoveAll(one => one.Target.Name is "Leave" or "Back" or "Surprise");
            // Left to chance, it would hardly ever buy.
            if (Game.CanTap("Buy") && Chance(0.5)) targets.RemoveAll(one => one.Target.Name != "Buy");
            Fiddle(targets.Count > 0 && Chance(0.9) ? OneOf(targets).Point : Anywhere(), Anywhere);
            if (Chance(0.3)) Game.Run(1);
            Check();
        }
        ColorsBought = Player.characters.Sum(figure => figure.repaintColorsUnlocked.Count);
    });

    void Enter()
    {
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        Game.Load(RepaintController.SceneName);
        Game.ChoosePace();
    }

    static void Check()
    {
        // Colour 0 is allowed without being unlocked.
        Assert.All(Player.characters, figure => Assert.Contains(figure.repaintColorID, figure.repaintColorsUnlocked.Append(0)));
        if (RepaintController.instance is not { } shop) return;
        // SingleOrDefault throws if two models stand there, and gives null for none, which must
        // then match an empty dragFigure.
        Assert.Equal(shop.dragFigure, shop.figureRepaintPosition.GetComponentsBelow<ShopFigureModel>().SingleOrDefault());
        Assert.False(shop.dragFigure && shop.buttonExitShop.Object.IsActive);
    }
}
