namespace Figwick.Modes;

/// <summary>The trophy, held up to the champion.</summary>
public sealed class TournamentVictoryScreen : Component
{
    public Animator animator;
    public SpriteRenderer trophySprite;
    public Label tournamentName;

    /// <summary>Ends when the trophy stands.</summary>
    public Wait Show(TournamentDefinition tournament)
    {
        trophySprite.Sprite = tournament.trophySprite;
        tournamentName.Text = tournament.displayName;
        Object.SetActive(true);
        return Wait.ForState(animator, "Intro");
    }
}
