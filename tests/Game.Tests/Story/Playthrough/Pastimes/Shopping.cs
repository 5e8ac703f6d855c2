/*
 * Sends the player to shops until something has been bought in each and no active, open kind of
 * figure is missing. An entrance becomes an errand at most once a day per shop, and a shop already
 * bought from only if it stocks a missing figure.
 */
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

/// <summary>Buys something in every shop, and a figure of every kind.</summary>
sealed class Shopping(StoryPlayer hands) : Pastime
{
    /// <summary>More than the cheapest thing on sale costs.</summary>
    const int Tickets = 5;

    /// <summary>
    /// Shops where something has been bought, not merely those entered.
    /// </summary>
    readonly HashSet<int> _known = [];
    /// <summary>A shop has the same things on sale all day.</summary>
    readonly HashSet<(int Shop, int Day)> _visited = [];

    public override IEnumerable<string> Goals =>
        GameManager.instance.shopDatabase.shops.Where(shop => !_known.Contains(shop.uid)).Select(shop => shop.name)
            .Concat(MissingKinds.Select(kind => kind.characterName));

    /// <summary>
    /// Shop 7 visited on day 3 is left out for that day. On day 4 it returns if nothing was bought
    /// there or its stock has news.
    /// </summary>
    public override IEnumerable<Errand> Errands =>
        from entrance in hands.ShopEntrances().Concat(hands.FlashSales(Tickets))
        let shop = GameManager.instance.shopDatabase.GetShopDef(entrance.ShopUID)!
        where !_visited.Contains((shop.uid, Communicator.Today))
            && (!_known.Contains(shop.uid) || shop.StockInPlaceOf(shop.defaultInventory)!.Items.Any(IsNews))
        select new Errand($"go shopping at {shop.name}", () =>
        {
            entrance.Enter();
            // Noted before buying, so that a visit without a purchase isn't repeated the same day.
            _visited.Add((shop.uid, Communicator.Today));
            while (hands.TryToBuy(box => IsNews(box.figureData))) _known.Add(shop.uid);
            // With no missing figure to buy, anything will do, but only for a shop's first
            // purchase.
            if (!_known.Contains(shop.uid) && hands.TryToBuy(_ => true)) _known.Add(shop.uid);
        }, BringsGifts: true);

    static IEnumerable<CharacterDefinition> MissingKinds => GameManager.instance.characterDatabase.characters
        .Where(kind => kind is { isActive: true, isSecret: false } && !Player.HasAcquiredCharacter(kind));

    /// <summary>
    /// Blind boxes don't count as news, even if the figure inside is missing.
    /// </summary>
    static bool IsNews(ShopFigure item) =>
        item is { toyType: ToyType.Figure, blindBox: false } && !Player.HasAcquiredCharacter(item.characterUID);
}
