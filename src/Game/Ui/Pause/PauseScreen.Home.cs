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
        if (BattleDefinition.OfThisScene is { type: BattleType.Tournament }) WarnOfLeavingTournament();
        else GoHome();
    }

    void WarnOfLeavingTournament()
    {
        _warning = PopupDialog.Show(Texts.Get("TOURNYEXITWARNING"), Object.Layer);
        PlaceInFront(_warning.Object, z: -550);
        StartRoutine(AwaitAnswer(_warning));
    }

    IEnumerator<Wait> AwaitAnswer(PopupDialog warning)
    {
        yield return Wait.ForInactive(warning.Object);
        if (warning.isConfirmed) GoHome();
        PutWarningAway();
    }

    void PutWarningAway()
    {
        if (_warning) ObjectPool.PoolObject(_warning.Object);
        _warning = null;
    }

    void GoHome()
    {
        _usedButton = true;
        BattleDefinition? battle = BattleDefinition.OfThisScene;
        OnHomeClicked();
        BattleDefinition.CallOff();
        ResumeIn(BattleDefinition.WayBackFrom(battle));
    }

    /// <summary>Ends the pause and leaves for a scene. The present one goes on for at least a frame.</summary>
    static void ResumeIn(string scene)
    {
        PauseManager.instance?.Resume();
        LoadingScreenCover.LoadScene(scene);
    }
}
