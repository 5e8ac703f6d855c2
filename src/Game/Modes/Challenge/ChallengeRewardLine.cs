namespace Figwick.Modes;

/// <summary>One line of the box that tells what a won challenge has paid.</summary>
public sealed class ChallengeRewardLine : Component
{
    public Label amountText;
    /// <summary>Fly from the line to where its amount is counted.</summary>
    public ParticleSystem particles;
    /// <summary>Stands in place of the amount of a bonus that wasn't earned.</summary>
    public SceneObject? missedNote;

    public void Pay(int amount, string soundPath)
    {
        amountText.Text = $"{amount}";
        PopUp(amountText.Object, by: 1);
        particles.Object.SetActive(true);
        WXAudioManager.PlaySound(soundPath);
    }

    public void Miss()
    {
        PopUp(missedNote!, by: 0.2f);
        WXAudioManager.PlaySound("Audio/SFX/sfx_challengemode_resultsscreen_bonusmissed");
    }

    static void PopUp(SceneObject shown, float by)
    {
        shown.SetActive(true);
        shown.PunchScale(new(by), 0.2f);
    }
}
