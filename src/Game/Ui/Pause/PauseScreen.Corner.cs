namespace Figwick.Ui;

// Ten quick taps into the lower right corner reveal the button that opens the developers' panel, and ten more hide it.
public sealed partial class PauseScreen
{
    const int debugPressCountRequired = 10;
    const float debugPressResetDelay = 0.65f;
    const float CornerLeft = 0.85f, CornerTop = 0.1f;

    static readonly WorldValue<bool> _isDebugVisible = new();

    int _debugPressCount;
    float _debugPressResetTimer;

    public SimpleTextButton? debugToggleButton;
    /// <summary>The panel is open from the start, once the corner has been found.</summary>
    public bool showDebugButtonsAtStart;
    public SceneObject? debugButtonsGroup;
    public SceneObject[] debugButtonGroups = [];

    public static bool isDebugVisible { get => _isDebugVisible.Value; private set => _isDebugVisible.Value = value; }

    static bool IsPointerInCorner => Pointer.Position.X >= CornerLeft * Screen.Width && Pointer.Position.Y <= CornerTop * Screen.Height;

    public void ShowPauseDebugButtons(bool show)
    {
        debugButtonsGroup?.SetActive(show);
        foreach (SceneObject group in debugButtonGroups) group.SetActive(show);
    }

    public void OpenDebugButtons() => ShowPauseDebugButtons(true);
    public void CloseDebugButtons() => ShowPauseDebugButtons(false);

    public void HandleOnTintPress()
    {
        if (IsPointerInCorner) CountCornerTap();
        else ForgetCornerTaps();
    }

    void CountDown()
    {
        if (_debugPressResetTimer <= 0) return;
        _debugPressResetTimer -= Time.RealDelta;
        if (_debugPressResetTimer > 0) return;
        ForgetCornerTaps();
        Log.Info("Debug Press Timer reached 0. Resetting the debug press count.");
    }

    void CountCornerTap()
    {
        _debugPressCount++;
        Log.Info($"Tapped in Corner. Incrementing debug press count to {_debugPressCount}");
        _debugPressResetTimer = debugPressResetDelay;
        if (_debugPressCount < debugPressCountRequired) return;
        ForgetCornerTaps();
        isDebugVisible = !isDebugVisible;
        debugToggleButton?.Object.SetActive(isDebugVisible);
        CloseDebugButtons();
    }

    void ForgetCornerTaps()
    {
        _debugPressCount = 0;
        _debugPressResetTimer = 0;
    }
}
