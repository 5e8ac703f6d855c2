using System.Text.RegularExpressions;

namespace Figwick.Game.Tests.Labels;

/// <summary>
/// All that the game can say, by its English words. It tells how another language says what stands on the screen, and what else could
/// stand there: where one figure's name is shown, so may be any other's.
/// </summary>
sealed partial class Wording
{
    const int Samples = 4;

    static readonly Language[] _languages = Enum.GetValues<Language>();

    public static readonly Wording All = new(new WorldSettings().ContentFolder);

    readonly Dictionary<string, List<Row>> _rows = [];
    readonly List<Template> _templates = [];
    readonly ILookup<string, Row> _kinds;

    Wording(string folder)
    {
        Dictionary<string, string> kinds = [];
        foreach (string file in FilesOf("*.xml")) ReadKeys(file, kinds);
        foreach (string file in FilesOf("*.story")) ReadStory(file, kinds);
        foreach (string file in FilesOf("*.tsv")) ReadTable(file, kinds);
        _kinds = _rows.Values.SelectMany(rows => rows).ToLookup(row => row.Kind);

        string[] FilesOf(string pattern) => Directory.GetFiles(folder, pattern, SearchOption.AllDirectories);
    }

    /// <param name="Kind">What content calls such texts, like "characterNameKey"; empty for what has its own place on the screen.</param>
    sealed record Row(string Kind, string[] Cells);

    /// <summary>A text with {0} in it.</summary>
    sealed record Template(Regex Pattern, Row Row, int Letters);

    [GeneratedRegex("(\\w+Key)=\"([^\"]+)\"")]
    private static partial Regex KeyAttribute { get; }

    [GeneratedRegex(@"^(?<indent>\s*)(?<word>[\w\[]+)[^:]*: (?<text>.+)$")]
    private static partial Regex StoryLine { get; }

    [GeneratedRegex(@"\{(\d)\}")]
    private static partial Regex Placeholder { get; }

    /// <summary>Where code puts texts together: at marks, line breaks and numbers.</summary>
    [GeneratedRegex(@"(<[^>]*>|\n|\s*[\d+:/%.]+\s*)")]
    private static partial Regex Joint { get; }

    /// <summary>None when the text isn't made of known words.</summary>
    public string? Translate(string english, Language language)
    {
        if (language == Language.EN) return english;
        if (_rows.TryGetValue(english, out List<Row>? rows)) return rows.Select(row => row.Cells[(int)language]).MaxBy(LengthOf);
        if (TemplateOf(english) is not { } template) return TranslatePieces(english, language);
        IEnumerable<string> found = template.Pattern.Match(english).Groups.Values.Skip(1).Select(group => group.Value);
        string[] arguments = [.. found.Select(argument => Translate(argument, language) ?? argument)];
        return Placeholder.Replace(template.Row.Cells[(int)language], mark => arguments[int.Parse(mark.Groups[1].Value)]);
    }

    /// <summary>None when the text has its place for itself, or could be of several kinds.</summary>
    public string? KindOf(string english)
    {
        List<Row> rows = _rows.TryGetValue(english, out List<Row>? same) ? same : TemplateOf(english) is { } template ? [template.Row] : [];
        return rows.Select(row => row.Kind).Distinct().ToList() is [{ Length: > 0 } kind] ? kind : null;
    }

    public IEnumerable<string> LongestOf(string kind, Language language) =>
        _kinds[kind].Select(row => row.Cells[(int)language]).OrderByDescending(LengthOf).Take(Samples);

    Template? TemplateOf(string english) => _templates.Where(one => one.Pattern.IsMatch(english)).MaxBy(one => one.Letters);

    string? TranslatePieces(string english, Language language)
    {
        bool isKnown = false;
        string whole = string.Concat(Joint.Split(english).Select(piece =>
        {
            string words = piece.Trim();
            if (words.Length < 2 || words == english || words[0] == '<' || Translate(words, language) is not { } translated) return piece;
            isKnown = true;
            return piece.Replace(words, translated);
        }));
        return isKnown ? whole : null;
    }

    /// <summary>Roughly as wide as it is drawn.</summary>
    static float LengthOf(string text) =>
        Joint.Replace(text, "00").Sum(letter => letter >= 0x1100 ? 1.6f : char.IsUpper(letter) ? 1.2f : 1);

    static void ReadKeys(string file, Dictionary<string, string> kinds)
    {
        foreach (Match key in KeyAttribute.Matches(File.ReadAllText(file))) kinds[key.Groups[2].Value] = key.Groups[1].Value;
    }

    static void ReadStory(string file, Dictionary<string, string> kinds)
    {
        string record = "";
        foreach (string line in File.ReadLines(file))
        {
            if (line.Length > 0 && line[0] > ' ') record = line.Split(' ')[0] is var word and not "side" ? word : "story";
            if (StoryLine.Match(line) is not { Success: true } match) continue;
            string part = match.Groups["indent"].Length == 0 ? "title" : record == "talk" ? "speech" : match.Groups["word"].Value;
            kinds[match.Groups["text"].Value.Trim()] = $"{record} {part}";
        }
    }

    void ReadTable(string file, Dictionary<string, string> kinds)
    {
        string[]? columns = null;
        foreach (string line in File.ReadLines(file))
        {
            if (line.Length == 0 || line[0] == '#') continue;
            string[] cells = line.Split('\t');
            if (columns is null) columns = cells;
            else
            {
                // People, shops and teams all have a "nameKey".
                string kind = kinds.TryGetValue(cells[0], out string? known) ? $"{Path.GetFileName(file)} {known}" : "";
                Add(new(columns[0] == "key" ? kind : known ?? "", [.. _languages.Select(TextIn)]));

                string TextIn(Language language) => cells[Array.IndexOf(columns, language.ToString())].Replace("\\n", "\n");
            }
        }
    }

    void Add(Row row)
    {
        string english = row.Cells[0];
        if (!_rows.TryGetValue(english, out List<Row>? same)) _rows[english] = same = [];
        same.Add(row);
        int letters = Placeholder.Replace(english, "").Count(char.IsLetter);
        List<string> marks = [.. Placeholder.Matches(english).Select(mark => mark.Groups[1].Value)];
        // The pattern's groups count like the arguments.
        if (letters < 2 || marks.Count == 0 || !marks.SequenceEqual(marks.Select((_, i) => $"{i}"))) return;
        string pattern = string.Join("(.+?)", Placeholder.Split(english).Where((_, i) => i % 2 == 0).Select(Regex.Escape));
        _templates.Add(new(new($"^{pattern}$", RegexOptions.Singleline), row, letters));
    }
}
