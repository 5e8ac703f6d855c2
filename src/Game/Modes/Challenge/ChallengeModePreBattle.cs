namespace Figwick.Modes;

/// <summary>
/// What a challenge adds to the pre-battle: the opponents stay hidden until the wheel has picked a rule, and a button shows that
/// rule again while the player chooses a team.
/// </summary>
public sealed partial class ChallengeModePreBattle : Component
{
    const string Intro = "challengeRoulette_intro", Select = "challengeRoulette_select", Outro = "challengeRoulette_outro";
    const float ButtonAway = 300, ButtonLeaves = 200;

    public PreBattleController prebattleController;
    public SceneObject challengeModeBanner;
    public Animator rouletteAnimator;
    public ChallengeRoulette challengeRoulette;
    /// <summary>Covers the scene while the banner is up, and takes the taps that are meant for that.</summary>
    public InterfaceItem rouleteTouchBlocker;
    public SceneObject challengeModeButton;
    public SpriteRenderer challengeModeIcon;

    Vector3 _modeButtonShownPosition;
    bool _isTapped;

    /// <summary>Opens the banner. The wheel spins only the first time.</summary>
    public void IntroRoulette()
    {
        if (!challengeModeBanner.IsActive) StartRoutine(ShowBanner());
    }

    public void OnChallangeModeClicked()
    {
        Log.Info("On Challenge Mode Clicked...");
        IntroRoulette();
    }

    public void ShowChallengeModeButton()
    {
        challengeModeIcon.Sprite = ChallengeModeManager.modeDefinition?.icon;
        challengeModeButton.SetActive(true);
        challengeModeButton.MoveLocalTo(_modeButtonShownPosition, 0.3f).Ease(Ease.OutSine);
    }

    public void AnimateOutChallengeModeButton()
    {
        challengeModeButton.GetComponent<Collider>()!.Enabled = false;
        challengeModeButton.MoveLocalTo(_modeButtonShownPosition + new Vector3(ButtonLeaves, 0, 0), 0.4f).Ease(Ease.InBack);
    }

    /// <summary>Waits for a tap that comes from now on; the back key counts as one.</summary>
    internal Wait WaitForTap()
    {
        _isTapped = false;
        return Wait.Until(() => _isTapped);
    }

    protected override void OnStart()
    {
        if (!ChallengeModeManager.challengeModeDirty)
        {
            Object.SetActive(false);
            return;
        }
        rouleteTouchBlocker.Pressed += _ => _isTapped = true;
        _modeButtonShownPosition = challengeModeButton.LocalPosition;
        challengeModeButton.LocalPosition += new Vector3(ButtonAway, 0, 0);
        StartRoutine(OpenWithConsole());
    }

    protected override void OnDestroyed() => Player.instance.TeamChanged -= ShowTeamAsDrawn;

    IEnumerator<Wait> OpenWithConsole()
    {
        yield return Wait.Until(() => LoadingScreenCover.allowInit);
        yield return Wait.Frame;
        EnemyPortraits.ForEach(portrait => portrait.Conceal());
        yield return Wait.Until(() => prebattleController.handheldConsole.model.Object.IsActive);
        if (!ChallengeModeManager.challengeModeDirty) yield break;
        ChallengeModeManager.challengeModeDirty = false;
        IntroRoulette();
    }

    IEnumerator<Wait> ShowBanner()
    {
        challengeModeBanner.SetActive(true);
        rouletteAnimator.Play(Intro, 0);
        rouletteAnimator.Apply();
        if (!_hasRule)
        {
            challengeRoulette.ActivateChallengeRoulette();
            yield return Wait.Until(() => !challengeRoulette.isSpinning);
        }
        yield return WaitForTap();
        yield return Wait.ForState(rouletteAnimator, Outro);
        challengeModeBanner.SetActive(false);
        ShowChallengeModeButton();
    }
}
