namespace Figwick.Economy;

/// <summary>A boxed toy of a shop, or the one that a reveal shows. How it looks is the matter of its <see cref="SimpleFigureBox"/>.</summary>
public sealed partial class ShopToyBox : Component
{
    public SimpleFigureBox look;

    [NotContent]
    public ShopFigure figureData { get; set; } = new();

    public ShopFigureModel? figure => look.figure;

    public void UpdateBoxForCharacter(CharacterDefinition charDef, bool isBlindBox, bool isGoldBox) =>
        look.Init(charDef, figureData.level, isBlindBox, isGoldBox);
}
