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
    /// <summary>The boxes that haven't counted for a mission yet. Each counts for one at most.</summary>
    readonly HashSet<ShopToyBox> _uncounted;

    public ShopCheckout(List<ShopToyBox> cart, MissionFlag missionFlag, ShopToyBox? gift = null)
    {
        _unpaid = cart.ConvertAll(box => (box, box == gift ? 0 : box.Cost()));
        _missionFlag = missionFlag;
        _uncounted = [.. cart];
        Buyer.HoldSaving(this);
    }

    static Player Buyer => Player.instance;

    /// <summary>
    /// Finds the next box that needs a reveal. Boxes before it that need none count for their missions now, so that another mission can
    /// have the next box of the same kind.
    /// </summary>
    public ShopToyBox? FindNextToReveal()
    {
        foreach ((ShopToyBox box, _) in _unpaid)
        {
            if (!_uncounted.Contains(box)) continue;
            if (box.NeedsReveal) return box;
            Keep(box);
        }
        return null;
    }

    /// <summary>Before a box is revealed: whether a mission wants it unopened, and the player is to be asked for it.</summary>
    public bool IsToBeAskedFor(ShopToyBox box)
    {
        if (box.FindOrder() is { isForUnopened: true }) return true;
        Keep(box);
        return false;
    }

    /// <summary>The player keeps the box, and opens it. It counts for the first mission that wants such a toy opened.</summary>
    public void Keep(ShopToyBox box)
    {
        if (!_uncounted.Remove(box) || box.FindOrder(isForUnopened: false) is not { } order) return;
        bool countsItself = box.toyType == ToyType.Figure && _missionFlag.countsEveryNewFigure;
        if (!countsItself) _missionFlag.AddToBuyMission(order);
    }

    /// <summary>It is paid by itself and goes to a mission, unopened. False if none wants it any more, as after midnight.</summary>
    public bool TryHandOver(ShopToyBox box)
    {
        if (box.FindOrder(isForUnopened: true) is not { } order) return false;
        _uncounted.Remove(box);
        int index = _unpaid.FindIndex(item => item.Box == box);
        Pay(_unpaid[index].Price);
        _unpaid.RemoveAt(index);
        box.inCart = false;
        MarkSold(box);
        if (order.Mission.isDaily && box.rolledCharacter is { } figure) DailyMissionManager.instance.NoteHandedOver(figure);
        _missionFlag.AddToBuyMission(order);
        return true;
    }

    /// <summary>Takes the money, gives the goods and saves.</summary>
    public void Settle()
    {
        try
        {
            // Whoever leaves before they are asked for a box, or without an answer, keeps it too.
            foreach ((ShopToyBox bought, _) in _unpaid) Keep(bought);
            Pay(_unpaid.Sum(item => item.Price));
            foreach ((ShopToyBox bought, _) in _unpaid) Give(bought);
            CommunicatorManager.instance.CollectWhatIsDue();
        }
        finally
        {
            Buyer.ReleaseSaving(this);
        }
        Buyer.Save();
    }

    static void Pay(int price)
    {
        if (!ShopController.isBlinkbuyShop)
        {
            Buyer.RemoveCurrency(price);
            return;
        }
        Buyer.RemoveCurrencyTickets(price);
        FlashSaleController.ForgetFee();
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
