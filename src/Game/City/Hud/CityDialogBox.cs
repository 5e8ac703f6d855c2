namespace Figwick.City;

/// <summary>A question in the city's own interface. While it is open, the rest of the interface is away and the clock stands.</summary>
public class CityDialogBox : Component
{
    const int MainPage = -1;

    Action? _confirmed, _firstPageConfirmed, _confirmedDenied;
    bool _confirmCanBeClicked;
    int _currentPage;
    Routine? _hiding;

    /// <summary>Switched on while the box is open. During its outro it no longer is.</summary>
    public AwaitsAnswer question;
    public SceneObject mainPage;
    /// <summary>Its first state brings the box in.</summary>
    public Animator animator;
    public Label? mainMessageText, confirmBtnMessageText;
    public InterfaceItem confirmBtn, cancelBtn;
    public AudioClip? sfxOnConfirm, sfxOnConfirmDenied;
    /// <summary>Pages that follow after the first yes, one by one. Only the button of the last one confirms.</summary>
    public DialogBoxPage[] extraPages = [];

    /// <summary>Loses its listeners when the box closes.</summary>
    public event Action? Cancelled;

    // Asked in each frame, so it searches only while any question is open.
    public static bool IsDialogBoxActive =>
        AwaitsAnswer.Any && SceneObject.FindComponents<CityDialogBox>(inactiveToo: false).Exists(static box => box.IsOpen);

    bool IsOpen => question.Enabled;

    public void ShowDialogBox(
        string mainMessage, Action? confirmed, Action? firstPageConfirmed, bool allowedToConfirm, Action? confirmDenied)
    {
        mainMessageText?.Text = mainMessage;
        ShowDialogBox(confirmed, firstPageConfirmed, allowedToConfirm, confirmDenied);
    }

    public virtual void ShowDialogBox(Action? confirmed, Action? firstPageConfirmed, bool allowedToConfirm, Action? confirmDenied)
    {
        // A box that is still on its way out is switched off first, so that it comes in from the beginning.
        if (_hiding is { IsRunning: true }) Object.SetActive(false);
        Object.SetActive(true);
        question.Enabled = true;
        _confirmed = confirmed;
        _firstPageConfirmed = firstPageConfirmed;
        _confirmedDenied = confirmDenied;
        _confirmCanBeClicked = allowedToConfirm;
        ShowPage(MainPage);
        ShowCityInterface(false);
    }

    public void HideDialogBox()
    {
        if (!IsOpen) return;
        question.Enabled = false;
        ShowCityInterface(true);
        Cancelled = null;
        _hiding = StartRoutine(Hide());
    }

    protected override void OnCreated()
    {
        question.Enabled = false;
        confirmBtn.Clicked += HandleConfirm;
        cancelBtn.Clicked += HandleCancel;
        foreach (DialogBoxPage page in extraPages) page.continueBtn.Clicked += HandleConfirm;
    }

    protected override void OnStart() => Object.SetActive(IsOpen);
    protected override void OnDestroyed() => SwipeManager.Instance?.Release(this);

    void HandleConfirm(InterfaceItem _)
    {
        if (!IsOpen) return;
        WXAudioManager.PlaySound(_confirmCanBeClicked ? sfxOnConfirm : sfxOnConfirmDenied);
        if (_confirmCanBeClicked && _currentPage == MainPage) _firstPageConfirmed?.Invoke();
        if (_confirmCanBeClicked && _currentPage + 1 < extraPages.Length)
        {
            ShowPage(_currentPage + 1);
            return;
        }
        (_confirmCanBeClicked ? _confirmed : _confirmedDenied)?.Invoke();
        HideDialogBox();
    }

    void HandleCancel(InterfaceItem _)
    {
        if (!IsOpen) return;
        Cancelled?.Invoke();
        HideDialogBox();
    }

    void ShowPage(int page)
    {
        _currentPage = page;
        mainPage.SetActive(page == MainPage);
        for (int i = 0; i < extraPages.Length; i++) extraPages[i].pageObj.SetActive(i == page);
    }

    void ShowCityInterface(bool show)
    {
        if (show) SwipeManager.Instance?.Release(this);
        else SwipeManager.Instance?.Hold(this);
        CityController.instance?.SetMagnifyingGlassActive(show);
        CityController.instance?.SetVorlanTowerBtnActive(show);
        if (show) GameUI.instance?.ShowMySquad();
        else GameUI.instance?.HideMySquad();
        Communicator.instance?.SetCommunicatorShown(show, animate: true);
    }

    IEnumerator<Wait> Hide()
    {
        yield return Wait.ForState(animator, "FlashSaleMenu_outro", upTo: 0.99f);
        Object.SetActive(false);
    }
}

public sealed class DialogBoxPage
{
    public SceneObject pageObj { get; init; }
    public InterfaceItem continueBtn { get; init; }
}
