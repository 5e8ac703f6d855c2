namespace Figwick.Ui;

// The buttons of the developers' panel that need more than one call. Only a city's pause has the panel.
public sealed partial class PauseScreen
{
    const int GreenhouseShop = 20;
    const string FirstStreet = "PV2_NewStartNode";

    public SceneObject? debugMissionLog;

    public void HandleOnDuskeronClicked() => Travel("City_Duskeron", "PathNode_BridgeStart (1)");
    public void HandleOnSolandriaClicked() => Travel("City_Solandria", "PathNode_SolanExit");
    public void HandleOnMaravelClicked() => Travel(CityController.FirstCity, FirstStreet);
    public void HandleDebugMorvask() => Travel(MorvaskController.SceneName, FirstStreet);

    public void Add200Coins() => GameUI.instance?.walletGUI.Add200Coins();
    public void Add10RainbowCoins() => Player.instance.AddRainbowCurrency(10);
    public void HandleDebugUploadMissionLog() => debugMissionLog?.SetActive(true);
    public void UnlockAllAchievements() => GameManager.instance.achievementsDatabase.UnlockAllAchievements();
    public void ResetAchievements() => GameManager.instance.achievementsDatabase.ResetAchievements();

    public void HandleDebugOpenOzveltShop()
    {
        HandleOnPlayClick();
        EventMessenger.Instance.Raise(new EnterShopEvent(GameManager.instance.shopDatabase.GetShopDef(GreenhouseShop), null));
    }

    public void HandleMVKBuildingIntroTriggered()
    {
        if (Player.instance.HasActiveMission(TutorialShortcut.VersusMission))
            Player.instance.CompleteMission(TutorialShortcut.VersusMission, autoCollect: true);
    }

    public void HandleCompleteTutorialsClicked()
    {
        Log.Info("Pause Screen, Complete All Tutorials");
        TutorialShortcut.CompleteLessons();
        Player.instance.SetTrigger(NewGameIntroController.PlayedTrigger);
        TutorialShortcut.GiveFigure(CityCharacter.HeroFigures[CityCharacter.characterType]);
        TutorialShortcut.PassFirstMissions(save: true);
        ResumeIn(CityController.previousCityScene);
    }

    static void Travel(string scene, string startNode)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_button_press");
        CityController.startFromNodeNamed = startNode;
        ResumeIn(scene);
    }
}
