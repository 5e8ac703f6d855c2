using System.Text;
using System.Text.RegularExpressions;

namespace Figwick.Engine;

/// <summary>
/// Looks through a table of texts for what a translator can forget: a whole text, a {0}, a mark like &lt;color=red&gt; or the "|"
/// between a heading and its body. And no text may hold a letter that the game can't draw.
/// </summary>
static partial class TextCheck
{
    static readonly Language[] _languages = Enum.GetValues<Language>();

    [GeneratedRegex(@"\{[^}]*\}|</?[a-z][^>]*>| \| ")]
    private static partial Regex Mark { get; }

    /// <param name="report">Takes the number of the line, and what is wrong with it.</param>
    internal static void Run(IEnumerable<string> lines, Action<int, string> report)
    {
        string[]? columns = null;
        int number = 0;
        foreach (string line in lines)
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            string[] cells = line.Split('\t');
            if (columns is null)
            {
                columns = cells;
                foreach (Language language in _languages.Where(one => !columns.Contains(one.ToString())))
                    report(number, $"there is no column {language}");
            }
            else foreach (string mistake in MistakesIn(cells, columns)) report(number, $"\"{cells[0]}\" {mistake}");
        }
    }

    static IEnumerable<string> MistakesIn(string[] cells, string[] columns)
    {
        // All that follow a cell that was left out would stand under the wrong language.
        if (cells.Length < columns.Length)
        {
            yield return "has fewer columns than the first line names";
            yield break;
        }
        string english = TextIn(Language.EN);
        foreach (Language language in _languages.Where(one => columns.Contains(one.ToString())))
        {
            string text = TextIn(language);
            if (text.Length == 0) yield return $"has no text in {language}";
            else if (!MarksOf(text).SequenceEqual(MarksOf(english)))
                yield return $"has other marks in {language} than in English: {string.Join(' ', MarksOf(english))}";
            else if (UndrawnIn(text) is { Length: > 0 } letters) yield return $"has letters in {language} that no font draws: {letters}";
        }

        string TextIn(Language language) => cells.ElementAtOrDefault(Array.IndexOf(columns, language.ToString())) ?? "";
    }

    // Sorted, as another language may need the marks in another order.
    static IEnumerable<string> MarksOf(string text) => Mark.Matches(text).Select(static mark => mark.Value).Order(StringComparer.Ordinal);

    static string UndrawnIn(string text) => string.Concat(
        Mark.Replace(text, "").Replace("\\n", "").EnumerateRunes().Where(static letter => !Font.Default.Draws(letter.Value)).Distinct());
}
