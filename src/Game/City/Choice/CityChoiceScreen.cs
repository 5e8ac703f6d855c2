namespace Figwick.City;

/// <summary>Asks where the story goes on, in Duskeron or in Solandria. Its prefab says at each button what follows.</summary>
public sealed class CityChoiceScreen : ChoiceScreen
{
    /// <summary>Seconds in which it takes no answer: the player may still be clicking through the talk before it.</summary>
    const float AnswersRest = 2.5f;

    public InterfaceItem duskeronButton, solandriaButton;
    public AudioClip? choiceAudio;

    public bool duskeronChosen { get; private set; }
    public bool solandriaChosen { get; private set; }

    public void PlayOutro() => GetComponent<Animator>()?.Play("cityChoiceScreen_outro");

    public void DuskeronButton_OnClick()
    {
        Log.Info("DUSKERON");
        duskeronChosen = true;
        WXAudioManager.PlaySound(choiceAudio);
    }

    public void SolandriaButton_OnClick()
    {
        Log.Info("SOLANDRIA");
        solandriaChosen = true;
        WXAudioManager.PlaySound(choiceAudio);
    }

    protected override void OnCreated()
    {
        duskeronButton.Clicked += _ => DuskeronButton_OnClick();
        solandriaButton.Clicked += _ => SolandriaButton_OnClick();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        TakeAnswers(false);
        StartRoutine(TakeAnswersSoon());
    }

    IEnumerator<Wait> TakeAnswersSoon()
    {
        yield return Wait.RealSeconds(AnswersRest);
        TakeAnswers(true);
    }

    void TakeAnswers(bool takes) => duskeronButton.Enabled = solandriaButton.Enabled = takes;
}
