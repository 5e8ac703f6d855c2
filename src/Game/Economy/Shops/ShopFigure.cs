namespace Figwick.Economy;

/// <summary>Something on a shop's rack.</summary>
public sealed class ShopFigure
{
    public int characterUID;
    public int level = 1;
}
