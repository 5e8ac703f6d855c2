/*
 * Handles the purchase of portraits and finds out which ones the player's level has opened. The
 * choice is kept in _portraitForPurchase until the player confirms;
 * HandleConfirmPurchaseYesClicked then pays for the portrait, unlocks it and puts it on, or
 * RefusePurchase shows that the coins don't suffice. Apart from that, CheckUnlockedPortraits,
 * which runs after a rank-up, lets OpenPortrait judge each locked offer and saves once if anything
 * changed.
 */
namespace Figwick.Versus;

// Portraits that a level brings, and those that cost coins.
public sealed partial class MorvaskController
{
    const string RefusalSound = "Audio/SFX/sfx_modchipscreen_warning";

    public InterfaceItem confirmPurchaseYesBtn;
    public Label portraitPriceText;

    MorvaskPortrait? _portraitForPurchase;

    void HandlePortraitSelectedForPurchase(MorvaskPortrait? portrait, bool ignoreTV)
    {
        _portraitForPurchase = portrait;
        if (portrait is not null) portraitPriceText.Text = $"{portrait.unlockData.goldCost}{CurrencyGUI.IconOf(CurrencyType.Coins)}";
        if (!ignoreTV) SetLowerRightTVShown(portrait is not null);
    }

    public void HandleConfirmPurchaseNoClicked()
    {
        portraitSelector.SetSelectedPortrait(null);
        WXAudioManager.PlaySound(RefusalSound);
    }

    public void HandleConfirmPurchaseYesClicked()
    {
        if (_portraitForPurchase?.unlockData is not { } offer) return;
        if (Player.instance.currency < offer.goldCost)
        {
            RefusePurchase();
            return;
        }
        // Payment, unlocking and choice all come before the one Save, so the coins aren't stored
        // as spent without the portrait. A price equal to the player's coins is accepted and
        // leaves 0.
        Player.instance.RemoveCurrency(offer.goldCost);
        Profile.UnlockPortrait(offer.portraitSprite);
        Profile.PortraitSpriteName = offer.portraitSprite;
        Player.instance.Save();
        portraitSelector.Init();
        portraitSelector.SetSelectedPortrait(null);
        WXAudioManager.PlaySound("Audio/SFX/sfx_collect_rainbowcoin");
    }

    void RefusePurchase()
    {
        foreach (ITinted part in confirmPurchaseYesBtn.Object.GetComponentsBelow<ITinted>())
        {
            // Finishes a tint still running from an earlier click, so that two don't pull at the
            // same colour.
            Tween.Complete(part);
            part.ColorTo(new(1, 0.22f, 0.22f), 0.1f).Ease(Ease.Linear).Loops(6, thereAndBack: true);
        }
        currencyGUI.PlayBump();
        portraitSelector.ShowNotEnoughChangeMessage();
        WXAudioManager.PlaySound(RefusalSound);
    }

    /// <summary>What the player's level opens counts as new until it has been looked at.</summary>
    static void CheckUnlockedPortraits()
    {
        bool hasChanged = false;
        foreach (MorvaskPortraitUnlock offer in GameManager.instance.morvaskSettings.portraitUnlocks)
            if (!Profile.IsPortraitUnlocked(offer.portraitSprite)) hasChanged |= OpenPortrait(offer);
        if (hasChanged) Player.instance.Save();
    }

    static bool OpenPortrait(MorvaskPortraitUnlock offer)
    {
        string name = offer.portraitSprite;
        // Offers that stay locked come here at each check, and being known keeps them from
        // counting as a change again.
        bool isKnown = Profile.viewedPortraits.Exists(viewed => viewed.portrait == name);
        bool hasLevel = Profile.level >= offer.requiredLevel;
        bool isFree = offer.unlockCondition is MorvaskPortraitUnlock.UnlockCondition.None or MorvaskPortraitUnlock.UnlockCondition.Level;
        // At level 5, a Level offer that requires 5 is unlocked and not yet marked as viewed; a
        // Gold offer is listed once, whatever the level, and stays locked until it is bought.
        bool isDue = offer.unlockCondition switch
        {
            MorvaskPortraitUnlock.UnlockCondition.None => true,
            MorvaskPortraitUnlock.UnlockCondition.Level => hasLevel,
            MorvaskPortraitUnlock.UnlockCondition.Gold => !isKnown,
            _ => hasLevel && !isKnown,
        };
        if (!isDue) return false;
        if (isFree) Profile.UnlockPortrait(name);
        Profile.AddViewablePortrait(name);
        // Portraits that nobody had to earn aren't marked as new.
        if (offer.unlockCondition is MorvaskPortraitUnlock.UnlockCondition.None or MorvaskPortraitUnlock.UnlockCondition.Gold)
            Profile.SetPortraitViewed(name, true);
        return true;
    }
}
