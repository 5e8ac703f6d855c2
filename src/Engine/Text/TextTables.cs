using System.Globalization;

namespace Figwick.Engine;

/// <summary>The sheets of content/Texts and other tables of words, read when first asked.</summary>
sealed class TextTables
{
    readonly World _world;
    readonly Dictionary<string, TextSheet?> _tables = [];

    internal TextTables(World world)
    {
        _world = world;
        FirstText.Prepare(world.Settings);
        if (Enum.TryParse(world.Preferences.Get(Texts.LanguagePreference), out Language remembered)) Language = remembered;
    }

    internal Language Language
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            _world.Preferences.Set(Texts.LanguagePreference, value.ToString());
            LanguageChanged?.Invoke();
        }
    }

    internal event Action? LanguageChanged;

    /// <summary>The names of all sheets.</summary>
    internal string[] Sheets =>
        field ??= [.. _world.Resources.Files("Texts", TextSheet.Ending).Select(static path => path["Texts/".Length..])];

    internal static Language SystemLanguage =>
        Enum.TryParse(CultureInfo.CurrentUICulture.TwoLetterISOLanguageName, ignoreCase: true, out Language own) ? own : Language.EN;

    internal string Get(string key, string sheets, ReadOnlySpan<object?> arguments)
    {
        string text = Find(key, sheets) ?? key;
        if (arguments.Length == 0) return text;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, arguments);
        }
        catch (FormatException error)
        {
            // A slip in one translation must not stop the screen that shows it.
            Log.Error($"The text \"{key}\" doesn't take its arguments: {error.Message}");
            return text;
        }
    }

    /// <summary>A text that stands in none of these sheets is found in any other.</summary>
    internal string? Find(string key, string sheets) => Find(key, sheets.Split(',', StringSplitOptions.TrimEntries)) ?? Find(key, Sheets);

    string? Find(string key, string[] sheets)
    {
        foreach (string sheet in sheets)
            if (Sheet(sheet)?.Find(key, Language) is { } text) return text;
        foreach (ContentSource source in _world.Resources.Sources)
            foreach (string sheet in sheets)
                if (source.FindText(sheet, key, Language) is { } text) return text;
        return null;
    }

    internal Texture? FindPicture(string name) => _world.Resources.Find(typeof(Texture), $"Textures/{Language}/{name}") as Texture;

    TextSheet? Sheet(string name) => Table($"Texts/{name}");

    internal TextSheet? Table(string path)
    {
        if (_tables.TryGetValue(path, out TextSheet? table)) return table;
        string file = Path.Combine(_world.Settings.ContentFolder, path + TextSheet.Ending);
        if (File.Exists(file))
            table = new(File.ReadLines(file), (line, wrong) => _world.Resources.Report(path + TextSheet.Ending, line, wrong));
        else Log.Info($"There is no table of texts \"{path}\"");
        return _tables[path] = table;
    }
}
