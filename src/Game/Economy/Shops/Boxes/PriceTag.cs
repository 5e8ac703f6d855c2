/*
 * Redraws the amount and its paper only when the price differs from the last one shown, so it can
 * be called every step.
 */
namespace Figwick.Economy;

/// <summary>What a box on the rack costs.</summary>
public sealed class PriceTag : Component
{
    public SpriteRenderer paper;
    public Label amount;

    /// <summary>
    /// Starts at -1 so that a first price of 0 is still written.
    /// </summary>
    int _price = -1;

    public void Show(int price, bool isReduced)
    {
        if (price == _price) return;
        _price = price;
        amount.Text = $"{price}";
        string paperForCoins = isReduced ? "till/tag-reduced" : "till/tag";
        paper.SpriteName = ShopController.isBlinkbuyShop ? "till/tag-tickets" : paperForCoins;
    }
}
