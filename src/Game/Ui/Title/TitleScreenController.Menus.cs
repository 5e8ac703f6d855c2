namespace Figwick.Ui;

// The pages behind the title, one at a time, and the one back button that they share.
public sealed partial class TitleScreenController
{
    public MenuScreen titleScreenMenu, settingsMenu, creditsScreen, gameSettingsMenu, unableToConnectAlert;
    public InterfaceItem backButton;
    public SceneObject termsOfServiceBtn, privacyPolicyBtn;
    /// <summary>Lies over the menus while a film or the outro plays.</summary>
    public SceneObject mainMenuTouchBlocker;
    public PopupDialog exitGamePopup;
    public AchievementScreen achievementScreen;

    /// <summary>None while the title is away.</summary>
    public MenuScreen? activeMenuScreen { get; private set; }

    MenuScreen[] menuObjects => field ??= [titleScreenMenu, settingsMenu, unableToConnectAlert, creditsScreen, gameSettingsMenu];

    public void ShowMainSettingsMenu() => TurnTo(settingsMenu, back: nameof(CloseMainSettingsMenu));
    public void ShowCredits() => TurnTo(creditsScreen, back: nameof(CloseCredits));
    public void CloseCredits() => ShowMainSettingsMenu();
    public void CloseGameSettingsMenu() => ShowMainSettingsMenu();
    public void CloseUnableToConnect() => ShowMainSettingsMenu();

    public void CloseMainSettingsMenu() => ShowTitleMenu();

    public void ShowGameSettingsMenu()
    {
        UpdateCurrentLanguage();
        TurnTo(gameSettingsMenu, back: nameof(CloseGameSettingsMenu));
    }

    public void ShowMoreGamesMenu()
    {
        string address = PublisherSettings.Instance.moreGamesAddress;
        if (Web.CanReach(address)) Web.OpenInBrowser(address);
        else TurnTo(unableToConnectAlert, back: nameof(ShowMainSettingsMenu));
    }

    public void ShowAchievementsMenu()
    {
        ShowButtonsAroundSettings(false);
        achievementScreen.Init();
    }

    public void ShowTermsOfService() => WebViewModalPresenter.OfGate()?.TermsOfUseClicked();
    public void ShowPrivacyPolicy() => WebViewModalPresenter.OfGate()?.PrivacyClicked();
    public void ResetDataClicked() => StartRoutine(AskToResetData());

    void OfferExitByBackKey()
    {
        if (!BackKeyListener.isFree) return;
        // What keeps a finger from the title's own buttons keeps the key away too: a legal page, a question, a film, the outro.
        if (activeMenuScreen != titleScreenMenu || !Title.goButton.IsInReach) return;
        exitGamePopup.Object.SetActive(true);
        exitGamePopup.Confirmed += World.Current.Quit;
    }

    void SetUpMenus()
    {
        DisableAllMenuObjects();
        _currentLanguageIndex = GetIndexForLanguage(Texts.Language);
        achievementScreen.Closed += () => ShowButtonsAroundSettings(true);
    }

    void ShowTitleMenu()
    {
        ActivateMenuObject(titleScreenMenu);
        backButton.Object.SetActive(false);
    }

    void TurnTo(MenuScreen menu, string back)
    {
        ActivateMenuObject(menu);
        SetBackButtonOnClick(back);
    }

    void ActivateMenuObject(MenuScreen? menu)
    {
        foreach (MenuScreen other in menuObjects)
            if (other != menu) other.SetScreenActive(false);
        menu?.SetScreenActive(true);
        activeMenuScreen = menu;
    }

    void DisableAllMenuObjects() => ActivateMenuObject(null);

    void SetBackButtonOnClick(string operation)
    {
        backButton.Object.SetActive(true);
        backButton.Click = $"{nameof(TitleScreenController)}.{operation}";
    }

    void ShowButtonsAroundSettings(bool show)
    {
        backButton.Object.SetActive(show);
        termsOfServiceBtn.SetActive(show);
        privacyPolicyBtn.SetActive(show);
    }

    IEnumerator<Wait> AskToResetData()
    {
        foreach (string question in (string[])["RESET_CONFIRMATION", "RESET_CONFIRMATION_EXTRAMESSAGE"])
        {
            PopupDialog popup = PopupDialog.Show(Texts.Get(question), Layer.UI, "Prefabs/GUI/PopUP_Window_Danger");
            popup.headerText.Key = "RESET_DATA_2";
            yield return Wait.ForInactive(popup.Object);
            bool isConfirmed = popup.isConfirmed;
            ObjectPool.PoolObject(popup.Object, instant: isConfirmed);
            if (!isConfirmed) yield break;
        }
        ResetData();
    }

    static void ResetData()
    {
        // The old city stays for a moment yet, and must not write its place and time into the new game.
        City.ExitCityScene();
        Player.instance.ResetPlayerData();
        // The sound switches have gone with the preferences, so everything sounds again.
        foreach (SoundType type in Enum.GetValues<SoundType>()) WXAudioManager.instance?.MuteGroup(type.GroupName, false);
        PauseManager.instance?.Resume();
        shouldShowTitleScreen = true;
        CityController.previousCityScene = CityController.FirstCity;
        LoadingScreenCover.LoadScene(CityController.FirstCity);
    }
}
