namespace Figwick.Core;

/// <summary>
/// Gets the player's leave to write the save file, on devices that want to be asked. A refusal is never final: the game explains and
/// asks again, and at last waits for the leave to be given in the system's settings. A desktop gives it unasked.
/// </summary>
public sealed class AndroidPermissions : Component
{
    const string AskedKey = "REQUESTED_WRITE_EXTERNAL_STORAGE";

    /// <summary>None on a desktop.</summary>
    public PermissionStandIn? device;
    /// <summary>For a scene in which nobody else begins the asking.</summary>
    public bool asksAtOnce;
    public SceneObject initialWindow, tryAgainWindow, closeWindow;
    /// <summary>Lie behind each of the windows, the second to take the clicks.</summary>
    public SceneObject BGBackground, BGButton;

    [NotContent]
    public bool waitingForResponse { get; private set; }
    [NotContent]
    public bool permissionGranted { get; private set; }
    [NotContent]
    public bool shouldShowReasoning { get; private set; } = true;

    public void OnClickedInitialGotIt() => Show(initialWindow, false);
    public void OnClickedTryAgain() => Show(tryAgainWindow, false);
    public void OnClickedClosed() => World.Current.Quit();

    public IEnumerator<Wait> StartAndroidPermissionsRoutine()
    {
        Log.Info($"GetSystemLanguageCode: {Texts.SystemLanguage}");
        yield return Wait.Frame;
        if (device == null || device.isGranted) yield break;
        SaveUtility.isWithheld = true;
        yield return Ask();
        bool hasRefused = !permissionGranted;
        if (hasRefused) yield return StartRoutine(Persuade());
        SaveUtility.isWithheld = false;
        // The save has just been read anew, and has to know as well that the player was asked.
        if (hasRefused) SaveUtility.SetInt(AskedKey, 1);
    }

    protected override void OnCreated()
    {
        foreach (SceneObject window in new[] { initialWindow, tryAgainWindow, closeWindow }) Show(window, false);
    }

    protected override void OnStart()
    {
        if (asksAtOnce) StartRoutine(StartAndroidPermissionsRoutine());
    }

    IEnumerator<Wait> Persuade()
    {
        shouldShowReasoning = device!.shouldShowRationale;
        if (SaveUtility.GetInt(AskedKey) == 0) yield return Explain(initialWindow);
        else if (!shouldShowReasoning) yield return StartRoutine(WaitForSettings());

        while (!permissionGranted)
        {
            yield return Explain(tryAgainWindow);
            shouldShowReasoning = device.shouldShowRationale;
            if (!permissionGranted && !shouldShowReasoning) yield return StartRoutine(WaitForSettings());
            Log.Info("In LOOP");
        }
        Log.Info("EXITED StartAndroidPermissionsRoutine");
    }

    Wait Explain(SceneObject window) => StartRoutine(ExplainAndAsk(window));

    IEnumerator<Wait> ExplainAndAsk(SceneObject window)
    {
        Show(window, true);
        yield return Wait.Until(() => !window.IsActive);
        yield return Ask();
    }

    Wait Ask()
    {
        permissionGranted = false;
        waitingForResponse = true;
        device!.Request(() => Answer(true), () => Answer(false));
        return Wait.Until(() => !waitingForResponse);
    }

    /// <summary>The device doesn't put the question to the player any more, so this goes on until they have been to the settings.</summary>
    IEnumerator<Wait> WaitForSettings()
    {
        Show(closeWindow, true);
        while (!permissionGranted)
        {
            yield return Wait.RealSeconds(1);
            yield return Ask();
        }
        Show(closeWindow, false);
    }

    void Answer(bool isGranted)
    {
        Log.Info($"Handle Permission {(isGranted ? "GRANTED" : "DENIED")}");
        waitingForResponse = false;
        permissionGranted = isGranted;
    }

    void Show(SceneObject window, bool isShown)
    {
        window.SetActive(isShown);
        BGBackground.SetActive(isShown);
        BGButton.SetActive(isShown);
    }
}
