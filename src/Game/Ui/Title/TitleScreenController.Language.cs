namespace Figwick.Ui;

// The two arrows of the game's settings.
public sealed partial class TitleScreenController
{
    int _currentLanguageIndex;
    Routine? _release;

    /// <summary>In the order in which the arrows walk through them.</summary>
    public List<LanguageCode> languages = [];
    public Label languageTextMesh;

    public static string GetLanguageNameForCode(LanguageCode code) => Texts.Get(code switch
    {
        LanguageCode.ES => "SPANISH",
        LanguageCode.FR => "FRENCH",
        LanguageCode.IT => "ITALIAN",
        LanguageCode.JA => "JAPANESE",
        LanguageCode.KO => "KOREAN",
        LanguageCode.PT => "PORTUGUESE",
        LanguageCode.RU => "RUSSIAN",
        LanguageCode.TR => "TURKISH",
        _ => "ENGLISH",
    });

    public int GetIndexForLanguage(LanguageCode code) => Math.Max(0, languages.IndexOf(code));

    public void NextLanguage() => StepLanguage(1);
    public void PreviousLanguage() => StepLanguage(-1);

    public void UpdateCurrentLanguage()
    {
        Texts.Language = languages[_currentLanguageIndex];
        languageTextMesh.Text = Texts.ToCapitals(GetLanguageNameForCode(Texts.Language));
    }

    void StepLanguage(int step)
    {
        _currentLanguageIndex = (_currentLanguageIndex + step + languages.Count) % languages.Count;
        UpdateCurrentLanguage();
        _release?.Stop();
        _release = StartRoutine(ReleaseUnusedSoon());
    }
}
