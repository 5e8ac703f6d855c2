/*
 * Takes the player from a colour that is being tried to one that is paid for, and sells surprises
 * at the counter. ShowOffer puts up either the buy button or the lock message;
 * HandleBuyButtonPressed then pays, records the purchase, has the figure wear it and starts the
 * show-off. While showingOff is true, OnStep, ChooseColor and TakeFromBar do nothing. The surprise
 * dialog ends in a free repaint, which is spent later through the same buy button.
 */
namespace Figwick.Figures;

// Paying for a colour and showing it off, and buying a surprise: a colour that is drawn by chance.
public sealed partial class RepaintController
{
    const string SurpriseDialogPath = "Prefabs/GUI/PopUP_Window_SurpriseRepaint";
    const string ShowOffRoutine = "showOff", MessageRoutine = "message";
    const float SurpriseRareChance = 0.25f, SurpriseDupesChance = 0.1f;
    const float ShowOffMoveTime = 0.3f, SpinDelay = 0.2f, MessageTime = 1;

    static readonly Color _warningColor = new(1, 0.16f, 0.16f);

    public InterfaceItem buyButton;
    public Label buyButtonText;
    public SceneObject limitedEditionLockMessage;
    public Label msgText;
    /// <summary>Where the middle of the figure goes.</summary>
    public SceneObject showOffRepaintPosition;
    public SceneObject repaintShowOffScreen;
    public List<SceneObject> repaintShowOffTurnOffObjects = [];
    /// <summary>Degrees a second.</summary>
    public float showOffAutoRotateSpeed = 90;
    public AudioClip sfxChaChing, sfxPurchase;

    public bool showingOff { get; private set; }

    static string InTokens(int price) => $"{price}{CurrencyGUI.IconOf(CurrencyType.RainbowCoins)}";

    void ShowOffer(RepaintColorSlot color)
    {
        bool isLocked = color.rare && !Player.HasAcquiredRepaintSlot(color.id);
        limitedEditionLockMessage.SetActive(isLocked);
        buyButton.Object.SetActive(!isLocked);
        buyButtonText.Text =
            Player.HasFreeRepaint(color.id) ? Texts.Get("REPAINT_SHOP_BUTTON_APPLY") : $"{Texts.Get("BUY")}  {InTokens(color.cost)}";
    }

    void HideOffer()
    {
        buyButton.Object.SetActive(false);
        limitedEditionLockMessage.SetActive(false);
    }

    void HandleBuyButtonPressed()
    {
        if (currentRepaintSlot is not { } color) return;
        bool isFree = Player.HasFreeRepaint(color.id);
        if (!isFree && Player.rainbowCurrency < color.cost)
        {
            // An older warning still running would hide the shared label too early, so it is
            // stopped before the new one begins its full second.
            StopRoutine(MessageRoutine);
            StartRoutine(Warn("NOTENOUGHCHANGE"), MessageRoutine);
            return;
        }
        // The offer is hidden before paying, because HandleFreeRepaintSlotUpdated shows it anew if
        // the buy button is still active when a free repaint is spent.
        HideOffer();
        if (isFree) Player.SpendFreeRepaintSlot(color.id);
        else Player.RemoveRainbowCurrency(color.cost);
        // Recorded before Wear, whose refresh of the buttons asks what the figure has purchased
        // and so draws the tick.
        Player.AddToRepaintColorsPurchased(Figure, color.id);
        Wear(color);
        WXAudioManager.PlaySound(sfxChaChing);
        StartRoutine(StartShowOffRepaint(), ShowOffRoutine);
        AchievementsDatabase.UnlockAchievementId("PV2_HUEDIDIT", 1, 0);
    }

    IEnumerator<Wait> Warn(string key)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_modchipscreen_warning");
        msgText.Text = Texts.Get(key);
        msgText.Color = _warningColor;
        msgText.Object.SetActive(true);
        yield return Wait.Seconds(MessageTime);
        msgText.Object.SetActive(false);
    }

    IEnumerator<Wait> StartShowOffRepaint()
    {
        SceneObject toy = dragFigure!.Object;
        showingOff = true;
        // Forgets the last drag, or the figure would go on turning from it once Turn runs again.
        _rotateBy = 0;
        _turnedAt = null;
        repaintButtonSelector.SetActive(false);
        mySquad.animator.Play(CloseBar, 0);
        WXAudioManager.PlaySound(sfxPurchase);
        SetFigureLayer(Layer.Character);
        yield return Float(toy, showOffRepaintPosition.Position - HalfHeight * Vector3.UnitY);

        ShowShowOffScreen(true);
        // At 90 degrees a second a full turn takes 360 / 90 = 4 seconds. The spin repeats until
        // Float kills it.
        toy.SpinLocalTo(toy.LocalEuler + new Vector3(0, 360, 0), 360 / showOffAutoRotateSpeed).Ease(Ease.Linear).Loops().Delay(SpinDelay);
        yield return Wait.Seconds(ShowOffMoveTime);
        yield return Wait.ForTapOrBackKey();

        mySquad.animator.Play(OpenBar, 0);
        ShowShowOffScreen(false);
        repaintButtonSelector.SetActive(true);
        yield return Float(toy, figureRepaintPosition.Position);
        SetFigureLayer(Layer.Default);
        showingOff = false;
    }

    Wait Float(SceneObject toy, Vector3 place)
    {
        // A spin still running would pull against the new movement. Move and rotation both last
        // ShowOffMoveTime, so waiting for the returned move covers both.
        Tween.Kill(toy);
        toy.RotateLocalTo(defaultFigureRotation, ShowOffMoveTime);
        return toy.MoveTo(place, ShowOffMoveTime);
    }

    void ShowShowOffScreen(bool isShown)
    {
        repaintShowOffScreen.SetActive(isShown);
        foreach (SceneObject covered in repaintShowOffTurnOffObjects) covered.SetActive(!isShown);
    }

    void EndShowOff()
    {
        // The routine may be cut off at any of its waits, so the end of its work is done here. If
        // showingOff stayed true, OnStep would go on returning early. The selector and the figure
        // are left to ClearStand.
        StopRoutine(ShowOffRoutine);
        ShowShowOffScreen(false);
        showingOff = false;
    }

    IEnumerator<Wait> WaitForSurpriseRepaintDialog()
    {
        int price = GameManager.instance.gameSettings.surpriseRepaintCost;
        PopupDialog dialog = PopupDialog.Show(Texts.Get("REPAINT_SHOP_MESSAGE_SURPRISE_REPAINT"), Layer.UI2, SurpriseDialogPath);
        dialog.UpdateWithAmount(CurrencyType.RainbowCoins, price);
        if (Player.rainbowCurrency < price) dialog.DisableConfirmButton();
        yield return Wait.ForInactive(dialog.Object);

        // The balance is checked again, as it may have changed while the dialog was open. The
        // reward is drawn before paying, so a draw that yields nothing costs nothing.
        if (dialog.isConfirmed && Player.rainbowCurrency >= price
            && PlayerRewardFactory.GetRandomRepaintReward(rareOnly: false, SurpriseRareChance, SurpriseDupesChance) is { } reward)
        {
            Player.RemoveRainbowCurrency(price);
            Player.AddFreeRepaintSlot(reward.repaintUID);
            CityRewardReveal.Show(reward);
        }
        ObjectPool.PoolObject(dialog.Object);
    }
}
