namespace Figwick.Ui;

/// <summary>Keeps the words under the logo in the player's language, where they were drawn in it.</summary>
public sealed class TitleScreenLogo : Component
{
    public SpriteRenderer figureTextSprite;

    protected override void OnCreated()
    {
        Texts.LanguageChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => Texts.LanguageChanged -= Refresh;

    void Refresh() => figureTextSprite.SpriteName = Texts.Language switch
    {
        LanguageCode.PT => "title_logo_figuretext_pt",
        LanguageCode.ES => "title_logo_figuretext_es",
        _ => "title_logo_figuretext",
    };
}
