/*
 * Lets the channel run for a moment with pausing and the opponent stopped, then stops time and
 * explains the channel's bar in two bubbles.
 */
namespace Figwick.Tutorial;

/// <summary>A channel acts again and again while it empties the bar.</summary>
public sealed class Tutorial_BattleFirstChannel() : BattleLesson("First Channel")
{
    const float Before = 1;

    public override bool isGameStateValid => base.isGameStateValid && meter.isChanneling;
    /// <summary>
    /// Turns false as soon as the channel ends, even if that happens before the first words.
    /// </summary>
    public override bool canGoOn => base.canGoOn && meter.isChanneling;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        using IDisposable unpaused = loan.StopPausing();
        using IDisposable idle = loan.StopOpponent(battle);
        yield return Wait.Seconds(Before);
        using (loan.StopTime())
        {
            yield return loan.Run(battle, Say("TUTORIAL_CHANNEL1", meter.fillChannelSprite));
            yield return loan.Run(battle, Say("TUTORIAL_CHANNEL2", meter.fillChannelSprite));
        }
    }
}
