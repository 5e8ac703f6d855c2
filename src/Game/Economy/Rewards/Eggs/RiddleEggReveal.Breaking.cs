namespace Figwick.Economy;

// The egg itself, from its fall to its breaking.
public sealed partial class RiddleEggReveal
{
    const string Hold = "tap hold", HoldSoundId = "egg hold";
    const float HoldSoundFade = 0.15f;

    public Animator eggAnimator;
    public AnimatorEventListener eggAnimatorEventListener;
    public Model eggModel;
    public AudioClip showEggClip;
    public AudioClip holdToBreakClip;

    IEnumerator<Wait> LetBreak(RiddleEggType color)
    {
        eggModel.OwnMaterial.MainTexture = Resources.Load<Texture>($"Textures/iap_egg{color}-{SpritePlatform.Current}");
        eggAnimator.Object.SetActive(true);
        eggAnimator.Play("intro", 0);
        eggAnimator.Apply();
        WXAudioManager.PlaySound(showEggClip);
        while (true)
        {
            if (Pointer.Pressed) BeginHold();
            else if (eggAnimator.IsName(Hold) && !Pointer.Held) LetGo();
            else if (eggAnimator.IsName(Hold) && eggAnimator.NormalizedTime >= 1) break;
            yield return Wait.Frame;
        }
        eggAnimator.Play("open");
    }

    void BeginHold()
    {
        eggAnimator.Play(Hold, 0);
        WXAudioManager.instance?.StopById(HoldSoundId);
        WXAudioManager.instance?.PlayClip(holdToBreakClip, HoldSoundId, group: WXAudioManager.SFX_GROUP, ignoreLastPlayTime: true);
    }

    void LetGo()
    {
        eggAnimator.Play("idle");
        if (WXAudioManager.instance is { } audio && audio.IsPlaying(HoldSoundId)) audio.FadeOut(HoldSoundId, HoldSoundFade);
    }

    void HandleEggEvent(AnimationEvent evt)
    {
        if (evt.Text == "complete") eggAnimator.Object.SetActive(false);
    }
}
