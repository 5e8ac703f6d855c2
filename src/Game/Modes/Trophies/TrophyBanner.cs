namespace Figwick.Modes;

/// <summary>A tournament's name over its trophy.</summary>
public sealed class TrophyBanner : Component
{
    TextStyle? _ownStyle;

    public SpriteRenderer bannerBacking, bannerTopper;
    public Label title;
    /// <summary>Stands in the title's place until the tournament is won.</summary>
    public SceneObject mystery;

    public void SetBanner(TournamentDefinition tournament)
    {
        bannerBacking.Sprite = tournament.bannerSprite;
        bannerTopper.Sprite = tournament.bannerTopperSprite;
        title.Text = tournament.displayName;
        _ownStyle ??= title.Style;
        title.Style = Resources.Load<TextStyle>(tournament.bannerTextMaterial) ?? _ownStyle;
    }

    public void SetUnlocked(bool unlocked)
    {
        bannerBacking.Color = bannerTopper.Color = unlocked ? Color.White : Color.Black;
        title.Object.SetActive(unlocked);
        mystery.SetActive(!unlocked);
    }
}
