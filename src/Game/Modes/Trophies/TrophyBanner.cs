/*
 * Dresses a banner for a tournament with SetBanner, while SetUnlocked separately decides whether
 * it shows in colour with its title or as a black shape without one.
 */
namespace Figwick.Modes;

/// <summary>A tournament's name over its trophy.</summary>
public sealed class TrophyBanner : Component
{
    TextStyle? _ownStyle;

    public SpriteRenderer bannerBacking, bannerTopper;
    public Label title;

    public void SetBanner(TournamentDefinition tournament)
    {
        bannerBacking.Sprite = tournament.bannerSprite;
        bannerTopper.Sprite = tournament.bannerTopperSprite;
        title.Text = tournament.displayName;
        // Remembered once, before any tournament's style replaces it, as the fallback below.
        _ownStyle ??= title.Style;
        title.Style = Resources.Load<TextStyle>(tournament.bannerTextMaterial) ?? _ownStyle;
    }

    public void SetUnlocked(bool unlocked)
    {
        bannerBacking.Color = bannerTopper.Color = unlocked ? Color.White : Color.Black;
        title.Object.SetActive(unlocked);
    }
}
