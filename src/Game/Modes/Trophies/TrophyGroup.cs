namespace Figwick.Modes;

/// <summary>One page of the trophy room: a tournament's trophy below its banner. Until it is won, both are black.</summary>
public sealed class TrophyGroup : Component
{
    public SpriteRenderer trophySprite;
    public TrophyBanner banner;

    public TournamentDefinition? definition { get; private set; }

    public void Show(TournamentDefinition tournament, bool isWon)
    {
        definition = tournament;
        trophySprite.Sprite = tournament.trophySprite;
        trophySprite.Color = isWon ? Color.White : Color.Black;
        banner.SetBanner(tournament);
        banner.SetUnlocked(isWon);
    }
}
