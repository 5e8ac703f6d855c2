namespace Figwick.Economy;

/// <summary>
/// One cart on its way over the counter, from the first reveal to the receipt. Nothing is saved in between, so the save has all of a
/// purchase or none of it: coins, goods, sold spots, discovered kinds and missions.
/// </summary>
sealed class ShopCheckout
{
    /// <summary>With their prices: the shop and its discount may be gone by the time that they are paid.</summary>
    readonly List<(ShopToyBox Box, int Price)> _unpaid;
    readonly MissionFlag _missionFlag;

    public ShopCheckout(List<ShopToyBox> cart, MissionFlag missionFlag, ShopToyBox? gift = null)
    {
        _unpaid = cart.ConvertAll(box => (box, box == gift ? 0 : box.Cost()));
        _missionFlag = missionFlag;
        Buyer.HoldSaving(this);
    }

    /// <summary>Without what has been handed over, which is paid by itself.</summary>
    public int total => _unpaid.Sum(item => item.Price);

    static Player Buyer => Player.instance;

    /// <summary>Tells the mission that wants it opened, if one does. A box that has been revealed has had its turn.</summary>
    public void CountForMission(ShopToyBox box)
    {
        bool countsItself = box.toyType == ToyType.Figure && _missionFlag.countsEveryNewFigure;
        if (!countsItself && box.GetMissionBuyConfig() is { mintInBox: false }) Report(box);
    }

    /// <summary>It is paid by itself and goes to a mission, unopened.</summary>
    public void HandOver(ShopToyBox box)
    {
        int index = _unpaid.FindIndex(item => item.Box == box);
        Pay(_unpaid[index].Price);
        _unpaid.RemoveAt(index);
        box.inCart = false;
        MarkSold(box);
        Report(box);
    }

    /// <summary>Takes the money, gives the goods and saves.</summary>
    public void Settle()
    {
        try
        {
            foreach ((ShopToyBox box, _) in _unpaid) CountForMission(box);
            Pay(total);
            foreach ((ShopToyBox box, _) in _unpaid) Give(box);
        }
        finally
        {
            Buyer.ReleaseSaving(this);
        }
        Buyer.Save();
    }

    void Report(ShopToyBox box)
    {
        if (box.rolledCharacter is { } figure) _missionFlag.CheckCharacterAdded(figure);
        else if (box.modChip is { } chip) _missionFlag.CheckModChipAdded(chip);
    }

    static void Pay(int price)
    {
        if (ShopController.isBlinkbuyShop) Buyer.RemoveCurrencyTickets(price);
        else Buyer.RemoveCurrency(price);
    }

    static void MarkSold(ShopToyBox box)
    {
        // A news flash's gift has hung nowhere.
        if (box.hangerSpot > 0 && ShopController.inventory is { } stock) Buyer.AddFigureToPurchaseData(stock.Name, box.spotKey);
    }

    static void Give(ShopToyBox box)
    {
        MarkSold(box);
        if (box.rolledCharacter is { } figure)
        {
            Buyer.AddCharacter(figure.GetCharacterData());
            Buyer.AcquireCharacter(figure.characterDefinition.uid);
            Buyer.AddToParty(Buyer.characters[^1]);
            Buyer.playerStats.numFiguresPurchased++;
        }
        else if (box.item is { } item) ItemPrize.Grant(item.uid, 1);
    }
}
