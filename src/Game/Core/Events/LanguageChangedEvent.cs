namespace Figwick.Core;

public sealed class LanguageChangedEvent(LanguageCode languageCode) : GameEvent
{
    public LanguageCode languageCode { get; } = languageCode;
}
