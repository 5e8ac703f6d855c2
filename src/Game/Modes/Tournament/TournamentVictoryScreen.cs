namespace Figwick.Modes;

/// <summary>The trophy, held up to the champion.</summary>
public sealed class TournamentVictoryScreen : Component
{
    public Animator animator;
    public SpriteRenderer trophySprite;

    /// <summary>Ends when the trophy stands.</summary>
    public Wait Show(TournamentDefinition tournament)
    {
        trophySprite.Sprite = tournament.trophySprite;
        Object.SetActive(true);
        return Wait.ForState(animator, "Intro");
    }
}
