/*
 * Runs the workshop scene: wires its buttons, follows the player's balances and free repaints, and
 * moves the view between counter and booth. OnCreated ties the buttons to their handlers;
 * OnEnabled and OnDisabled add and remove the same four event handlers. In the booth, OnStep hands
 * the frame to Carry or to Turn, depending on _isCarried and figurePlacedSettled. BackPressed
 * stops spraying and showing off and clears the turntable before the camera returns, and
 * ExitRepaintShopPressed leaves for the city.
 */
namespace Figwick.Figures;

/// <summary>
/// The painter's workshop. At the counter the player buys surprises; in the booth beside it a figure of the party tries its colours on.
/// </summary>
public sealed partial class RepaintController : SceneController
{
    public const string SceneName = "RepaintShop";

    const float CameraTime = 0.4f;
    /// <summary>The part of the squad bar's leaving after which the counter's buttons take its place.</summary>
    const float BarHalfGone = 0.5f;
    const string OpenBar = "MySquad_Intro_big", CloseBar = "MySquad_outro_big";
    const int CheatTokens = 10;

    static readonly Living<RepaintController> _instance = new();

    Vector3 _cameraStartPosition;

    public Camera camera;
    public SceneObject cameraRepaintPosition;
    public InterfaceItem buttonExitShop, buttonExitRepaint, buttonSurprise, buttonRepaint;
    /// <summary>Somebody in the party has a free repaint waiting.</summary>
    public SceneObject buttonRepaintNewTag;
    public MySquad mySquad;
    public Label currentRainbowCurrency, currentCurrency;
    public InterfaceItem? debugAddRainbowCoins, debugUnlockRepaints;

    /// <summary>None outside the workshop.</summary>
    public static RepaintController? instance => _instance.Value;

    public bool exitingScene { get; private set; }
    public override bool isLeaving => exitingScene;

    static Player Player => Player.instance;

    protected override void OnCreated()
    {
        _instance.Value = this;
        Pointer.AllowsManyTouches = false;
        buttonRepaint.Clicked += _ => MoveCameraToRepaintPosition();
        buttonExitRepaint.Clicked += _ => BackPressed();
        buttonExitShop.Clicked += _ => ExitRepaintShopPressed();
        buttonSurprise.Clicked += _ => StartRoutine(WaitForSurpriseRepaintDialog());
        buyButton.Clicked += _ => HandleBuyButtonPressed();
        debugAddRainbowCoins?.Clicked += _ => Player.AddRainbowCurrency(CheatTokens);
        debugUnlockRepaints?.Clicked += _ => Player.UnlockAllRepaints();
        foreach (RepaintColorButton button in repaintButtons) button.uiItem.Clicked += _ => ChooseColor(button);
        // The slot's character is read when the event comes, not here, so a slot may change its
        // figure later or be empty; PickUp ignores null.
        foreach (MySquadSlot slot in mySquad.slots) slot.uiItem.Left += _ => PickUp(slot.character);
        mySquad.CharacterSelected += MySquadOnCharacterSelected;
    }

    protected override void OnEnabled()
    {
        // Whatever is added here has to be removed in OnDisabled, or the player would go on
        // calling a controller that is no longer enabled, and call it twice after the next
        // enabling.
        Player.CurrencyUpdatedType += HandleCurrencyUpdated;
        Player.FreeRepaintSlotAdded += HandleFreeRepaintSlotUpdated;
        Player.FreeRepaintSlotSpent += HandleFreeRepaintSlotUpdated;
        World.Current.Quitting += Player.Save;
    }

    protected override void OnDisabled()
    {
        Player.CurrencyUpdatedType -= HandleCurrencyUpdated;
        Player.FreeRepaintSlotAdded -= HandleFreeRepaintSlotUpdated;
        Player.FreeRepaintSlotSpent -= HandleFreeRepaintSlotUpdated;
        World.Current.Quitting -= Player.Save;
        // The sound plays on WXAudioManager and doesn't end with the spray routine, so it is
        // stopped by itself.
        StopSpraySound();
        Pointer.AllowsManyTouches = true;
    }

    protected override void OnStart()
    {
        // Taken before the camera first moves, since BackPressed brings it back to this place.
        _cameraStartPosition = camera.Object.Position;
        mySquad.Init(Player);
        foreach (MySquadSlot slot in mySquad.slots)
            foreach (Renderer part in (ReadOnlySpan<Renderer>)[slot.levelText, slot.xpBackingSprite, slot.xpFillSprite])
                part.Enabled = false;
        // Starts the closing animation at its end, so that the bar is out of view from the
        // beginning.
        mySquad.animator.Play(CloseBar, 1);
        ShowBalances();
        ShowCounterButtons(true);
    }

    protected override void OnStep()
    {
        // The show-off routine moves the figure itself. Once a carried figure is let go, neither
        // flag below is set until DropComplete, so nothing turns it during the 0.3 seconds of its
        // bounce.
        if (showingOff) return;
        if (_isCarried) Carry();
        else if (figurePlacedSettled) Turn();
        AnswerDeveloperKeys();
    }

    void MoveCameraToRepaintPosition()
    {
        MoveCamera(cameraRepaintPosition.Position);
        ShowCounterButtons(false);
        ShowInBooth(true);
        mySquad.animator.Play(OpenBar, 0);
        mySquad.EnableSlotButtons(true);
    }

    void BackPressed()
    {
        // Both routines use dragFigure after their waits, and spraying may end with ShowOffer, so
        // they are stopped before ClearStand gives the figure back and hides the offer.
        StopSpraying();
        EndShowOff();
        ClearStand();
        MoveCamera(_cameraStartPosition);
        ShowInBooth(false);
        mySquad.EnableSlotButtons(false);
        StartRoutine(DelayedActivateMainButtons());
    }

    IEnumerator<Wait> DelayedActivateMainButtons()
    {
        yield return Wait.ForState(mySquad.animator, CloseBar, BarHalfGone);
        ShowCounterButtons(true);
    }

    void MoveCamera(Vector3 place)
    {
        // A press during an earlier move replaces that move, and the camera sets off from wherever
        // it is.
        Tween.Kill(camera.Object);
        camera.Object.MoveTo(place, CameraTime).Ease(Ease.OutSine);
    }

    void ShowInBooth(bool isInBooth)
    {
        buttonExitShop.Object.SetActive(!isInBooth);
        buttonExitRepaint.Object.SetActive(isInBooth);
    }

    void ShowCounterButtons(bool isShown)
    {
        buttonRepaint.Object.SetActive(isShown);
        buttonSurprise.Object.SetActive(isShown);
        debugAddRainbowCoins?.Object.SetActive(isShown && World.Current.Settings.AllowsCheats);
        debugUnlockRepaints?.Object.SetActive(isShown && World.Current.Settings.AllowsCheats);
        RefreshRepaintNewTag();
    }

    void RefreshRepaintNewTag() => buttonRepaintNewTag.SetActive(
        Player.activeParty.SelectMany(figure => figure.characterDefinition.repaintSlots).Any(slot => Player.HasFreeRepaint(slot.id)));

    void HandleCurrencyUpdated(CurrencyType currency, int balance) => ShowBalances();

    void ShowBalances()
    {
        currentRainbowCurrency.Text = $"{Player.rainbowCurrency}";
        currentCurrency.Text = $"{Player.currency}";
    }

    void ExitRepaintShopPressed()
    {
        // A second press while the scene is being left would load the next scene again.
        if (exitingScene) return;
        PutAway();
        LoadingScreenCover.LoadScene(CityController.previousCityScene);
    }

    protected override void PutAway() => exitingScene = true;

    void AnswerDeveloperKeys()
    {
        if (Keys.CheatPressed(Key.S))
        {
            Log.Info("Repaint Controller, Save...");
            Player.Save();
        }
        // figurePlacedSettled has to be tested before Colors, which reads the definition of
        // dragFigure and fails when there is none.
        if (Keys.CheatPressed(Key.Backslash) && figurePlacedSettled && Colors.GetRandomItem() is { } color)
            Player.AddFreeRepaintSlot(color.id);
    }
}
