using System.Globalization;

namespace Figwick.Ui;

// The two arrows that choose the language in the game's settings.
public sealed partial class TitleScreenController
{
    int _currentLanguageIndex;
    Routine? _release;

    /// <summary>In the order in which the arrows walk through them.</summary>
    public List<LanguageCode> languages = [.. Enum.GetValues<LanguageCode>()];
    public Label languageTextMesh;

    /// <summary>The language's name as those who speak it call it.</summary>
    public static string GetLanguageNameForCode(LanguageCode code) => CultureInfo.GetCultureInfo(code.ToString()).NativeName;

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
