namespace Figwick.Ui;

/// <summary>Covers a scene while the game is paused. The scene shows it; its buttons, in one row, lead out of it.</summary>
public sealed partial class PauseScreen : Component
{
    /// <summary>From the middle of the first button to that of the last. Four buttons have to move closer together.</summary>
    const float WidestRow = 237;

    bool _looksTitleInReach = true;
    SceneObject? _classChart;

    public InterfaceItem homeButton, playButton, classChartButton;
    public InterfaceItem? titleButton;
    public float buttonSpacing = 102;
    /// <summary>Items that come and go with the pause screen, wherever they hang.</summary>
    public MenuScreen? extraMenuItems;

    /// <summary>The player leaves. The game is still paused, and the scene still loaded.</summary>
    public event Action? HomeClicked;
    public event Action? PlayClicked;
    public event Action? ClassChartClicked;
    public event Action? TitleClicked;

    public bool showHomeButton { get; set { field = value; RefreshButtons(); } } = true;
    public bool showPlayButton { get; set { field = value; RefreshButtons(); } } = true;
    public bool showClassChartButton { get; set { field = value; RefreshButtons(); } } = true;
    /// <summary>It is left out all the same in a scene without a title.</summary>
    public bool showTitleButton { get; set { field = value; RefreshButtons(); } }

    public bool allowTitleButtonUse { get; private set; } = true;

    /// <summary>
    /// Not during a reward, a question or a film: it would stay in front of the title, and what follows it, such as a sale, would begin
    /// behind the title.
    /// </summary>
    bool IsTitleInReach => allowTitleButtonUse && !MissionRewards.areShown && !CityView.IsQuestionShown && !CityFilm.isShown;

    public void SetTitleButtonAllowed(bool allowed) => allowTitleButtonUse = allowed;

    public void OnHomeClicked() => HomeClicked?.Invoke();
    public void OnPlayClicked() => PlayClicked?.Invoke();
    public void OnClassChartClicked() => ClassChartClicked?.Invoke();
    public void OnTitleClicked() => TitleClicked?.Invoke();

    public void HandleOnPlayClick()
    {
        OnPlayClicked();
        Close();
    }

    public void HandleOnClassChartClick()
    {
        OnClassChartClicked();
        _classChart = ObjectPool.GetObjectFromResource("Prefabs/GUI/Battle/ClassChart")!;
        PlaceInFront(_classChart, z: -170);
    }

    public void HandleOnTitleClick()
    {
        if (!IsTitleInReach) return;
        OnTitleClicked();
        PV2NetChat.Instance?.Disconnect();
        Close();
        TitleScreenController.instance?.ShowTitleScreen(setRandomCameraPos: false);
    }

    protected override void OnCreated() => ShowPauseDebugButtons(showDebugButtonsAtStart && isDebugVisible);

    protected override void OnEnabled()
    {
        extraMenuItems?.SetScreenActive(true);
        RefreshButtons();
        debugToggleButton?.Object.SetActive(isDebugVisible);
    }

    protected override void OnStep() => CountDown();

    protected override void OnLateStep()
    {
        bool isInReach = IsTitleInReach;
        if (isInReach == _looksTitleInReach) return;
        _looksTitleInReach = isInReach;
        titleButton?.Object.UpdateColorRecursivly(VYGColors.OfControl(isInReach));
    }

    protected override void OnDisabled()
    {
        extraMenuItems?.SetScreenActive(false);
        PutWarningAway();
        ObjectPool.PoolObject(_classChart);
        _classChart = null;
    }

    protected override void OnDestroyed() => HomeClicked = PlayClicked = ClassChartClicked = TitleClicked = null;

    void RefreshButtons()
    {
        // Content sets the switches before the buttons are known. The row is laid out whenever the screen appears.
        if (Object is not { ActiveInHierarchy: true }) return;
        List<SceneObject> row = [];
        Offer(homeButton, showHomeButton);
        Offer(playButton, showPlayButton);
        Offer(classChartButton, showClassChartButton);
        Offer(titleButton, showTitleButton && TitleScreenController.instance);
        float spacing = Math.Min(buttonSpacing, WidestRow / Math.Max(row.Count - 1, 1));
        for (int i = 0; i < row.Count; i++) row[i].LocalPosition = new(spacing * (i - (row.Count - 1) / 2f), 0, -6);

        void Offer(InterfaceItem? button, bool isShown)
        {
            if (!button) return;
            button.Object.SetActive(isShown);
            if (isShown) row.Add(button.Object);
        }
    }

    void Close()
    {
        PauseManager.instance?.Resume();
        Object.SetActive(false);
    }

    void PlaceInFront(SceneObject window, float z)
    {
        window.SetParent(Object);
        window.LocalPosition = new(0, 0, z);
    }
}
