namespace Figwick.Spare;

/// <summary>Shows the sprite of the same name that was drawn for the present language, as "ES_SpriteCollection/title".</summary>
public sealed class LocalizedSprite : Component
{
    public void UpdateSpriteCollection()
    {
        if (GetComponent<SpriteRenderer>() is not { Sprite: { } shown } renderer) return;
        renderer.Sprite = Find(Texts.Language, shown.Name) ?? Find(LanguageCode.EN, shown.Name) ?? shown;
    }

    protected override void OnStart()
    {
        Texts.LanguageChanged += UpdateSpriteCollection;
        UpdateSpriteCollection();
    }

    protected override void OnDestroyed() => Texts.LanguageChanged -= UpdateSpriteCollection;

    static Sprite? Find(LanguageCode language, string name) => Sprite.Find($"{language}_SpriteCollection/{name}");
}
