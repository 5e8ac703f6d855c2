/*
 * Offers a visit to anyone with a repaint button while the achievement is missing. The
 * conversation opens the repaint screen, where Paint buys a colour for each member of the active
 * party.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

/// <summary>Has figures repainted, more than enough for a team.</summary>
sealed class Painting(StoryPlayer hands) : Pastime
{
    public override IEnumerable<string> Goals => Missing("PV2_HUEDIDIT");

    public override IEnumerable<Errand> Errands =>
        from one in StoryPlayer.People
        where Goals.Any() && StoryPlayer.HasButton(one.Person, ConvoButtonType.Repaint)
        select new Errand("have figures repainted", () =>
        {
            hands.GatherParty([]);
            hands.Choose(one.Person, ConvoButtonType.Repaint);
            Paint();
        }, BringsGifts: true);

    void Paint()
    {
        // Buttons can be pressed only once the controller exists and the loading cover is gone.
        hands.Game.RunUntil(() => RepaintController.instance && !LoadingScreenCover.isActive, 30);
        hands.Press("Repaint");
        // The buttons count from 1: three members mean Party1 to Party3.
        foreach (int place in Enumerable.Range(1, Player.activeParty.Count))
        {
            hands.Press($"Party{place}");
            hands.Press("Color1");
            hands.Game.Run(1);
            // Adds the price of the slot chosen just before, so that the purchase can't fail for
            // want of currency.
            Player.AddRainbowCurrency(RepaintController.instance!.currentRepaintSlot!.cost);
            hands.Press("Buy");
            // The condition acts as well as checks: it taps the show-off screen away, then waits
            // until the showing is over.
            hands.Game.RunUntil(() =>
            {
                if (RepaintController.instance.repaintShowOffScreen.IsActive) hands.Game.Tap(Vector2.Zero);
                return !RepaintController.instance.showingOff;
            });
        }
    }
}
