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
    /// <summary>A mission wants it unopened, and the player hasn't answered yet.</summary>
    ShopToyBox? _askedFor;

    public ShopCheckout(List<ShopToyBox> cart, MissionFlag missionFlag, ShopToyBox? gift = null)
    {
        _unpaid = cart.ConvertAll(box => (box, box == gift ? 0 : box.Cost()));
        _missionFlag = missionFlag;
        Buyer.HoldSaving(this);
    }

    /// <summary>Without what has been handed over, which is paid by itself.</summary>
    public int total => _unpaid.Sum(item => item.Price);

    static Player Buyer => Player.instance;

    /// <summary>Before a box is revealed: it counts for the mission that wants it opened, if that comes first.</summary>
    /// <returns>Whether one wants it unopened, and the player is to be asked for it.</returns>
    public bool IsToBeAskedFor(ShopToyBox box)
    {
        if (box.FindOrder() is { isForUnopened: true }) _askedFor = box;
        else CountForMission(box);
        return _askedFor == box;
    }

    /// <summary>The player has refused to hand it over, so it counts for the first mission that wants it opened.</summary>
    public void Keep(ShopToyBox box)
    {
        _askedFor = null;
        if (box.FindOrder(isForUnopened: false) is { } order) CountAsKept(box, order);
    }

    /// <summary>It is paid by itself and goes to a mission, unopened. False if none wants it any more, as after midnight.</summary>
    public bool TryHandOver(ShopToyBox box)
    {
        if (box.FindOrder(isForUnopened: true) is not { } order) return false;
        _askedFor = null;
        int index = _unpaid.FindIndex(item => item.Box == box);
        Pay(_unpaid[index].Price);
        _unpaid.RemoveAt(index);
        box.inCart = false;
        MarkSold(box);
        if (order.Mission.isDaily && box.rolledCharacter is { } figure) DailyMissionManager.instance.NoteHandedOver(figure);
        _missionFlag.Fill(order);
        return true;
    }

    /// <summary>Takes the money, gives the goods and saves.</summary>
    public void Settle()
    {
        try
        {
            // Whoever leaves without an answer keeps it too.
            if (_askedFor is { } box) Keep(box);
            foreach ((ShopToyBox bought, _) in _unpaid) CountForMission(bought);
            Pay(total);
            foreach ((ShopToyBox bought, _) in _unpaid) Give(bought);
            CommunicatorManager.instance.CollectWhatIsDue();
        }
        finally
        {
            Buyer.ReleaseSaving(this);
        }
        Buyer.Save();
    }

    /// <summary>A box that has been revealed has had its turn.</summary>
    void CountForMission(ShopToyBox box)
    {
        if (box.FindOrder() is { isForUnopened: false } order) CountAsKept(box, order);
    }

    void CountAsKept(ShopToyBox box, PurchaseOrder order)
    {
        bool countsItself = box.toyType == ToyType.Figure && _missionFlag.countsEveryNewFigure;
        if (!countsItself) _missionFlag.Fill(order);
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
