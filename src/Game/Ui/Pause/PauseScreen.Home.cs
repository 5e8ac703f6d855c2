namespace Figwick.Ui;

// Home leads to where the battle was begun.
public sealed partial class PauseScreen
{
    /// <summary>The scene stays for a moment after the player has left it, and must not be left twice.</summary>
    bool _usedButton;
    PopupDialog? _warning;

    public void HandleOnHomeClick()
    {
        if (_usedButton || _warning) return;
        switch (BattleDefinition.OfThisScene)
        {
            case { type: BattleType.Tournament }: WarnOfLeavingTournament(); break;
            case { type: BattleType.Challenge } when !ChallengeModeManager.isNonKVChallenge: LeaveChallenge(); break;
            case { IsMVKBattle: true }: GoHome(MorvaskController.SceneName); break;
            default: GoHome(CityController.previousCityScene); break;
        }
    }

    void WarnOfLeavingTournament()
    {
        _warning = PopupDialog.Show(Texts.Get("TOURNYEXITWARNING"), Object.Layer);
        PlaceInFront(_warning.Object, z: -980);
        StartRoutine(AwaitAnswer(_warning));
    }

    IEnumerator<Wait> AwaitAnswer(PopupDialog warning)
    {
        yield return Wait.ForInactive(warning.Object);
        if (warning.isConfirmed) GoHome(CityController.previousCityScene);
        PutWarningAway();
    }

    void PutWarningAway()
    {
        if (_warning) ObjectPool.PoolObject(_warning.Object);
        _warning = null;
    }

    void LeaveChallenge()
    {
        GoHome("Challenge");
        // Over the falling loser it is a win all the same.
        if (ChallengeModeManager.challengeWon is null) SaveUtility.SetInt(ChallengeWin.StreakKey, 0);
    }

    void GoHome(string scene)
    {
        _usedButton = true;
        OnHomeClicked();
        BattleDefinition.CallOff();
        ResumeIn(scene);
    }

    /// <summary>The scene changes a frame later at the earliest.</summary>
    static void ResumeIn(string scene)
    {
        PauseManager.instance?.Resume();
        LoadingScreenCover.LoadScene(scene);
    }
}
