namespace Figwick.Spare;

/// <summary>Puts the present language's version of a printed picture on signs and boxes.</summary>
public sealed class LocalizedAsset : Component
{
    Texture? _original;

    public Poster localizeTarget;

    protected override void OnCreated()
    {
        // The material may be shared with signs that have no words.
        localizeTarget.Material = localizeTarget.Material.Copy();
        _original = localizeTarget.Material.MainTexture;
        Texts.LanguageChanged += LocalizeAsset;
        LocalizeAsset();
    }

    protected override void OnDestroyed() => Texts.LanguageChanged -= LocalizeAsset;

    void LocalizeAsset()
    {
        if (_original is not null) localizeTarget.Material.MainTexture = Texts.FindPicture(_original.Name) ?? _original;
    }
}
