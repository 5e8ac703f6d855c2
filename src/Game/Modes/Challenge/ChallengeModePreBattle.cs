namespace Figwick.Modes;

/// <summary>Shows the challenge that a battle is fought under, while the player chooses a team.</summary>
public sealed class ChallengeModePreBattle : Component
{
    public void AnimateOutChallengeModeButton() { }
}
