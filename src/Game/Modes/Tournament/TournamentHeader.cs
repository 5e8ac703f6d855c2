/*
 * Copies one tournament's sprites, title and text style onto the scene's renderers and label, all
 * in a single call to Show.
 */
namespace Figwick.Modes;

/// <summary>The tournament's name on its banner, between two of its trophies.</summary>
public sealed class TournamentHeader : Component
{
    public Animator animator;
    public SpriteRenderer bannerSprite, bannerTopperSprite, leftTrophySprite, rightTrophySprite;
    public Label titleText;

    public void Show(TournamentDefinition tournament)
    {
        bannerSprite.Sprite = tournament.bannerSprite;
        bannerTopperSprite.Sprite = tournament.bannerTopperSprite;
        leftTrophySprite.Sprite = rightTrophySprite.Sprite = tournament.trophySprite;
        titleText.Text = tournament.displayName;
        // Without a path, or if nothing loads from it, the label keeps the style it has at that
        // moment.
        if (tournament.bannerTextMaterial != "" && Resources.Load<TextStyle>(tournament.bannerTextMaterial) is { } style)
            titleText.Style = style;
    }
}
