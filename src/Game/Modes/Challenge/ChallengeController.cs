namespace Figwick.Modes;

/// <summary>The hub of the challenges, with its easy door and its hard one. The reward for a win and the talks have a file each.</summary>
public sealed partial class ChallengeController : Component
{
    public const string InProgressKey = "GAME_CHALLENGE_IN_PROGRESS";
    const float AwayDistance = 500, DiveScale = 6, DiveAside = 50, DoorSeenOpen = 0.9f;

    public Camera guiCamera;
    public ChallengeRankBar rankBar;
    public InterfaceItem easyButton, hardButton, exitButton, towerButton;
    public Animator easyDoor, hardDoor;
    /// <summary>The hard door's lock.</summary>
    public SceneObject lockedGroup;
    /// <summary>The room, which grows as the player dives through a door.</summary>
    public SceneObject backgroundObjects;
    public SpriteRenderer blackFadeSprite;
    // For development: the wheel stops on this rule.
    public bool useTestMode;
    public ChallengeModeType testMode;

    bool _usedExitButton;

    public void OnEasyClicked()
    {
        if (TryLeave()) StartRoutine(GoThroughDoor(isHard: false));
    }

    public void OnHardClicked()
    {
        if (TryLeave()) StartRoutine(GoThroughDoor(isHard: true));
    }

    public void OnExitClicked()
    {
        if (!TryLeave()) return;
        CityController.fromChallengeScene = true;
        LoadingScreenCover.LoadScene(CityController.previousCityScene);
    }

    public void OnTowerClicked()
    {
        if (!TryLeave()) return;
        VorlanTowerController.fromChallengeScene = true;
        LoadingScreenCover.LoadScene(VorlanTowerController.SceneName);
    }

    protected override void OnStart()
    {
        SaveUtility.SetInt(InProgressKey, 0);
        Player.instance.HealActiveParty();
        ChallengeWin? win = ChallengeModeManager.challengeWon;
        GrantLevels(win);
        ChallengeModeManager.ClearChallenge();
        rankBar.Object.MoveLocalYTo(0, 0.3f).From(-300).Ease(Ease.OutSine);
        ShowControls(false);
        StartRoutine(Welcome(win));
    }

    IEnumerator<Wait> Welcome(ChallengeWin? win)
    {
        yield return Wait.Until(() => LoadingScreenCover.allowInit);
        yield return StartRoutine(IntroduceOnFirstVisit());
        if (win is not null) yield return StartRoutine(ShowWin(win));
        else
        {
            // A level may be due from a win that was never shown.
            yield return Wait.Until(() => !rankBar.fillingBar);
            if (_queueConvo is not null) yield return StartRoutine(Talk(_queueConvo));
        }
        currencyGUI.Hide();
        ShowControls(true);
    }

    /// <summary>They are away while somebody talks or a reward is shown.</summary>
    void ShowControls(bool areShown)
    {
        bool isHardOpen = ChallengeRank.IsHardModeUnlock(rankBar.level);
        exitButton.Object.SetActive(areShown);
        towerButton.Object.SetActive(areShown);
        easyButton.Enabled = areShown;
        hardButton.Enabled = areShown && isHardOpen;
        lockedGroup.SetActive(!isHardOpen);
    }

    /// <summary>Of the four ways out, only the first that is tapped counts.</summary>
    bool TryLeave()
    {
        if (_usedExitButton) return false;
        _usedExitButton = true;
        return true;
    }

    IEnumerator<Wait> GoThroughDoor(bool isHard)
    {
        Animator door = isHard ? hardDoor : easyDoor;
        door.Play(isHard ? "KVT_hard_door_open" : "KVT_normal_door_open", 0);
        WXAudioManager.PlaySound(
            isHard ? "Audio/SFX/sfx_menus_challengemode_DoorOpenIntense" : "Audio/SFX/sfx_menus_challengemode_DoorOpenNormal");
        yield return Wait.Seconds(0.3f);

        rankBar.Object.MoveLocalYTo(-AwayDistance, 1).Relative();
        exitButton.Object.MoveLocalYTo(AwayDistance, 1).Relative();
        towerButton.Object.MoveLocalYTo(AwayDistance, 1).Relative();
        yield return Wait.Seconds(0.3f);

        blackFadeSprite.Object.SetActive(true);
        blackFadeSprite.FadeTo(1, 0.4f).Delay(0.5f);
        guiCamera.Object.MoveXTo(door.Object.Position.X * DiveScale + (isHard ? -DiveAside : DiveAside), 1);
        backgroundObjects.ScaleTo(new Vector3(DiveScale, DiveScale, 1), 0.8f).Ease(Ease.Linear);
        yield return Wait.Until(() => door.NormalizedTime >= DoorSeenOpen);
        if (isHard) yield return Wait.Seconds(0.3f);
        StartBattle(isHard);
    }

    void StartBattle(bool isHard)
    {
        SaveUtility.SetInt(InProgressKey, 1);
        PreBattleController.battleDefinition = isHard
            ? ChallengeModeBattleRandomizor.GetBattleDefinitionForHardMode()
            : ChallengeModeBattleRandomizor.GetBattleDefinitionForEasyMode();
        ChallengeModeManager.PrepareHubChallenge(isHard);
        ChallengeModeManager.useTestMode = useTestMode;
        ChallengeModeManager.testMode = testMode;
        LoadingScreenCover.LoadScene("PreBattle", showLoadingScreen: false);
    }
}
