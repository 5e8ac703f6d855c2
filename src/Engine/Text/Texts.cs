using System.Globalization;

namespace Figwick.Engine;

/// <summary>The game's words by key, in the language that the player has chosen.</summary>
public static class Texts
{
    /// <summary>Sheets of the interface; texts of figures, abilities and so on stand in others.</summary>
    public const string InterfaceSheets = "MENUS,GUI";

    /// <summary>The preference in which this machine remembers the language.</summary>
    public const string LanguagePreference = "Language";

    static TextTables Tables => World.Current.Texts;

    /// <summary>Labels with a key follow at once, and the next start of the game too.</summary>
    public static Language Language { get => Tables.Language; set => Tables.Language = value; }

    /// <summary>That of the player's machine, or English when the game doesn't speak it.</summary>
    public static Language SystemLanguage => TextTables.SystemLanguage;

    public static event Action? LanguageChanged
    {
        add => Tables.LanguageChanged += value;
        remove => Tables.LanguageChanged -= value;
    }

    /// <summary>
    /// The text of the first of the sheets (split by commas) that has the key, else of any other, with the arguments in place of
    /// {0}, {1} and so on. What is not translated shows in English, and an unknown key shows itself.
    /// </summary>
    public static string Get(string key, string sheets = InterfaceSheets, params ReadOnlySpan<object?> arguments) =>
        Tables.Get(key, sheets, arguments);

    public static bool Has(string key) => Tables.Find(key, InterfaceSheets) is not null;

    /// <summary>As the present language writes them: Turkish has two kinds of i.</summary>
    public static string ToCapitals(string text) => text.ToUpper(CultureInfo.GetCultureInfo(Language.ToString()));

    /// <summary>The picture of that name made for the present language; null when the language has none of its own.</summary>
    public static Texture? FindPicture(string name) => Tables.FindPicture(name);
}
