using System.Globalization;

namespace Figwick.Engine;

/// <summary>The sheets of content/Texts, read when first asked.</summary>
sealed class TextTables
{
    readonly World _world;
    readonly Dictionary<string, TextSheet?> _sheets = [];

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

    internal static Language SystemLanguage =>
        Enum.TryParse(CultureInfo.InstalledUICulture.TwoLetterISOLanguageName, ignoreCase: true, out Language own) ? own : Language.EN;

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

    internal string? Find(string key, string sheets)
    {
        string[] names = sheets.Split(',', StringSplitOptions.TrimEntries);
        foreach (string sheet in names)
            if (Sheet(sheet)?.Find(key, Language) is { } text) return text;
        foreach (ContentSource source in _world.Resources.Sources)
            foreach (string sheet in names)
                if (source.FindText(sheet, key, Language) is { } text) return text;
        return null;
    }

    internal Texture? FindPicture(string name) => _world.Resources.Find(typeof(Texture), $"Textures/{Language}/{name}") as Texture;

    TextSheet? Sheet(string name)
    {
        if (_sheets.TryGetValue(name, out TextSheet? sheet)) return sheet;
        string path = $"Texts/{name}.tsv", file = Path.Combine(_world.Settings.ContentFolder, path);
        if (File.Exists(file)) sheet = new(File.ReadLines(file), (line, wrong) => _world.Resources.Report(path, line, wrong));
        else Log.Info($"There is no sheet of texts \"{name}\"");
        return _sheets[name] = sheet;
    }
}
