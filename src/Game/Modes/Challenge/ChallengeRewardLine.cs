namespace Figwick.Modes;

/// <summary>One line of the box that tells what a won challenge has paid.</summary>
public sealed class ChallengeRewardLine : Component
{
    public Label amountText;
    /// <summary>Fly from the line to where its amount is counted.</summary>
    public ParticleSystem particles;
    /// <summary>Stands in place of the amount of a bonus that wasn't earned.</summary>
    public SceneObject? missedNote;

    public void Pay(int amount, ParticleAttractor target, string soundPath)
    {
        amountText.Text = $"+{amount}";
        PopUp(amountText.Object);
        particles.Object.SetActive(true);
        target.AttractParticleSystem(particles);
        WXAudioManager.PlaySound(soundPath);
    }

    public void Miss()
    {
        PopUp(missedNote!);
        WXAudioManager.PlaySound("Audio/SFX/sfx_challengemode_resultsscreen_bonusmissed");
    }

    static void PopUp(SceneObject shown)
    {
        shown.SetActive(true);
        shown.PunchScale(Vector3.One, 0.2f);
    }
}
