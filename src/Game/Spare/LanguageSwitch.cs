namespace Figwick.Spare;

/// <summary>For scenes in which one looks at things: switches between English and Spanish.</summary>
public sealed class LanguageSwitch : Component
{
    public void Switch() => Texts.Language = Texts.Language == LanguageCode.EN ? LanguageCode.ES : LanguageCode.EN;
}
