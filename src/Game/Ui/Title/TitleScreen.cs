namespace Figwick.Ui;

/// <summary>The title's first page: the logo, Go, and the small buttons in the corners.</summary>
public sealed class TitleScreen : Component
{
    const float Finished = 0.99f;

    public InterfaceItem goButton, introButton;
    public Animator goAnimator, titleAnimator;

    public void PlayIntro()
    {
        goAnimator.Play("TitleScreen_Button_intro", 0);
        titleAnimator.Play("TitleScreen_Logo_Intro", 0);
    }

    public void GoButton_OnDown() => goAnimator.Play("TitleScreen_Button_downstate", 0);

    /// <summary>Also when the finger has slid off it. After a click the outro follows in the same frame.</summary>
    public void GoButton_OnRelease() => goAnimator.Play("TitleScreen_Button_idle", 0);

    public void PlayOutro()
    {
        goAnimator.Play("TitleScreen_Button_downstate_outro", 0);
        titleAnimator.Play("TitleScreen_Logo_Outro", 0);
    }

    public bool IsOutroFinished() => goAnimator.NormalizedTime >= Finished && titleAnimator.NormalizedTime >= Finished;

    protected override void OnStart() => WXAudioManager.instance?.StopAll();
}
