namespace Figwick.Economy;

// The barker's offer: its first page takes the fee, its second one tells the rules and starts the sale.
public sealed partial class FlashSaleController
{
    /// <summary>The save key of a fee for which the player hasn't had the whole sale yet.</summary>
    const string FeeKey = "FlashSaleFee";
    const float WarningDelay = 0.5f, WarningTime = 1.5f;

    int _entryFee;

    public CityDialogBox dialogBox;

    /// <summary>The fee is paid, and the sale hasn't begun: it would be given back.</summary>
    public bool hasBoughtFlashSale { get; private set; }

    /// <summary>Whoever a mission has sent for tickets may try for free until they have them.</summary>
    static bool IsOnTheHouse => Player.instance.activeMissions.Exists(record =>
        !record.completed && GameManager.instance.communicatorDatabase.GetMission(record.uid)?.targetMsg == TicketMessage);

    /// <summary>Called when the player has had the whole sale, so that the fee isn't given back.</summary>
    public static void ForgetFee() => SaveUtility.DeleteKey(FeeKey);

    /// <summary>Shows the offer as soon as the talk that leads to it has left the screen.</summary>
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
        SaveUtility.SetInt(FeeKey, _entryFee);
        Hud.walletGUI.AddToWallet(-_entryFee);
    }

    static void BuyFlashSaleDenied() => City.DisplayNotEnoughLooseChange(WarningDelay, WarningTime);

    void CancelledFlashSaleDialog()
    {
        if (!hasBoughtFlashSale) return;
        hasBoughtFlashSale = false;
        ForgetFee();
        Hud.walletGUI.AddToWallet(_entryFee);
    }

    /// <summary>No save holds a sale, so one that is cut short is paid back: as the game closes, or at the next visit.</summary>
    static void RefundUnfinishedSale()
    {
        int fee = SaveUtility.GetInt(FeeKey);
        if (fee == 0) return;
        Player.instance.SaveAsOne(() =>
        {
            Player.instance.AddCurrency(fee);
            ForgetFee();
        });
    }
}
