namespace Figwick.Economy;

// The barker's offer: its first page takes the fee, its second one tells the rules and starts the sale.
public sealed partial class FlashSaleController
{
    const float WarningDelay = 0.5f, WarningTime = 1.5f;

    int _entryFee;

    public CityDialogBox dialogBox;

    /// <summary>The fee is paid, and the sale hasn't begun: it would be given back.</summary>
    public bool hasBoughtFlashSale { get; private set; }

    /// <summary>Whoever has been sent for tickets may try until they have them.</summary>
    static bool IsOnTheHouse => Player.instance.activeMissions.Exists(record =>
        !record.completed && GameManager.instance.communicatorDatabase.GetMission(record.uid)?.targetMsg == TicketMessage);

    /// <summary>As soon as the talk that leads to it has left the screen.</summary>
    public void Offer() => StartRoutine(OfferWhenStreetIsFree());

    public void ShowFlashSaleDialogBox(bool freeFlashSale)
    {
        _entryFee = freeFlashSale ? 0 : Settings.entryFee;
        dialogBox.confirmBtnMessageText?.Text = freeFlashSale ? Texts.Get("FLASHSALE_FREE") : $"{_entryFee}";
        dialogBox.ShowDialogBox(StartFlashSale, BuyFlashSale, Player.instance.currency >= _entryFee, BuyFlashSaleDenied);
        dialogBox.Cancelled += CancelledFlashSaleDialog;
    }

    IEnumerator<Wait> OfferWhenStreetIsFree()
    {
        yield return Wait.Until(() => City.IsStreetFree() && !FailureObjActive);
        ShowFlashSaleDialogBox(IsOnTheHouse);
    }

    void BuyFlashSale()
    {
        hasBoughtFlashSale = true;
        Hud.walletGUI.AddToWallet(-_entryFee);
        DoubleClickGuard.LeaveAt(dialogBox.confirmBtn.Object);
    }

    static void BuyFlashSaleDenied() => City.DisplayNotEnoughLooseChange(WarningDelay, WarningTime);

    void CancelledFlashSaleDialog()
    {
        if (!hasBoughtFlashSale) return;
        hasBoughtFlashSale = false;
        Hud.walletGUI.AddToWallet(_entryFee);
    }

    /// <summary>No save holds a sale, so one that the closing of the game cuts short is paid back.</summary>
    void RefundAndSave()
    {
        if (!hasBoughtFlashSale && !IsOnOrNear) return;
        Player.instance.AddCurrency(_entryFee);
        Player.instance.Save();
    }
}
