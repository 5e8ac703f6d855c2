namespace Figwick.Economy;

/// <summary>What may be in a blind box. Fields are saved in this order, under these names.</summary>
public sealed class BlindBoxShopFigure
{
    [NameOf(Named.Figure)] public int characterUID;
    public int level = 1;

    public BlindBoxShopFigure Copy() => (BlindBoxShopFigure)MemberwiseClone();
}
