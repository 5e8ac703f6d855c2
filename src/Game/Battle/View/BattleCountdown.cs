namespace Figwick.Battle;

/// <summary>3, 2, 1 and GO in the middle of the screen.</summary>
public sealed class BattleCountdown : Component
{
    public Animator animator;
    public Label numberText;

    /// <summary>Whose voice counts; none, and it is silent.</summary>
    [NotContent]
    public CountdownSoundSet? soundSet { get; set; }
    /// <summary>A tap on GO earns a head start.</summary>
    [NotContent]
    public bool allowBonusTapping { get; set; } = true;
    /// <summary>GO has been tapped in time for a head start.</summary>
    public bool isBonusTap { get; private set; }

    public void Init(CountdownSoundSet? soundSet) => this.soundSet = soundSet;

    public void ShowNumber(int number)
    {
        StopAllRoutines();
        StartRoutine(Count(number));
    }

    public void ShowGo() => StartRoutine(Go());

    protected override void OnCreated() => animator.Object.SetActive(false);

    IEnumerator<Wait> Count(int number)
    {
        Show($"{number}", "Countdown");
        Say(soundSet?.GetNumberPath(number));
        yield return Wait.ForAnimationFinished(animator, "Countdown");
        animator.Object.SetActive(false);
    }

    IEnumerator<Wait> Go()
    {
        isBonusTap = false;
        Show(Texts.Get("GO"), "GO");
        yield return Wait.Frame;
        Say(soundSet?.GetRandomGoPath());
        while (animator.NormalizedTime < 1)
        {
            if (allowBonusTapping && !isBonusTap && Pointer.Pressed)
            {
                isBonusTap = true;
                animator.Play("Activated", 0);
            }
            yield return Wait.Frame;
        }
        animator.Object.SetActive(false);
    }

    void Show(string text, string state)
    {
        numberText.Text = text;
        // The fight has begun: whoever opens the wheel now stops time, but GO must not stay before it.
        animator.RealTime = state == "GO";
        animator.Object.SetActive(true);
        animator.Play(state, 0);
        // Or the state before it would count as this one's end.
        animator.Apply();
    }

    static void Say(string? path)
    {
        if (path is not null) WXAudioManager.PlaySound(path, group: WXAudioManager.VOICEOVER_GROUP);
    }
}
