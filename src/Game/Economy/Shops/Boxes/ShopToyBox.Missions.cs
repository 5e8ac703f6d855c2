namespace Figwick.Economy;

// What the running missions want bought.
public sealed partial class ShopToyBox
{
    public static bool CheckIsMissionFigure(int charUID, int level) =>
        PurchaseOrder.GetOpen().Any(order => order.WantsFigure(charUID, level));

    /// <summary>The first order that it would fill. None for a blind box, which might hold anything.</summary>
    public PurchaseOrder? FindOrder() => PurchaseOrder.GetOpen().FirstOrDefault(Fills);

    /// <summary>The first order that wants this toy unopened in its box, or the first that wants it opened.</summary>
    public PurchaseOrder? FindOrder(bool isForUnopened) =>
        PurchaseOrder.GetOpen().FirstOrDefault(order => order.isForUnopened == isForUnopened && Fills(order));

    bool Fills(PurchaseOrder order) => !blindBox && toyType switch
    {
        ToyType.Figure => order.WantsFigure(figureData.characterUID, figureData.level),
        ToyType.ModChip => modChip is not null && order.WantsChip(modChip),
        _ => false,
    };
}
