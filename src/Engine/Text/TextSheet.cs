namespace Figwick.Engine;

/// <summary>
/// A table of texts, split by tabs. Its first line names the columns: "key", then languages; or languages alone, and the first
/// one's text is the key. \n in a text begins a new line of it; lines that begin with # are notes.
/// </summary>
sealed class TextSheet
{
    internal const string Ending = ".tsv";

    readonly Dictionary<string, (string[] Cells, int Line)> _rows = [];
    /// <summary>Where each language stands in a row; -1 when the sheet hasn't got it.</summary>
    readonly int[] _columns = new int[Enum.GetValues<Language>().Length];

    internal TextSheet(IEnumerable<string> lines, Action<int, string> report)
    {
        Array.Fill(_columns, -1);
        int number = 0, width = 0;
        foreach (string line in lines)
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            string[] cells = line.Split('\t');
            if (width == 0)
            {
                width = cells.Length;
                for (int i = cells[0] == "key" ? 1 : 0; i < width; i++)
                {
                    if (Enum.TryParse(cells[i], out Language language)) _columns[(int)language] = i;
                    else report(number, $"there is no language \"{cells[i]}\"");
                }
            }
            else if (cells.Length > width) report(number, $"\"{cells[0]}\" has more columns than the first line names");
            else if (!_rows.TryAdd(cells[0], (cells, number))) report(number, $"there are two texts \"{cells[0]}\"");
        }
    }

    /// <summary>Each key, and the line where it stands.</summary>
    internal IEnumerable<KeyValuePair<string, int>> Keys => _rows.Select(static row => KeyValuePair.Create(row.Key, row.Value.Line));

    /// <summary>In English when it isn't translated; null when there is no such key.</summary>
    internal string? Find(string key, Language language)
    {
        if (!_rows.TryGetValue(key, out var row)) return null;
        string text = Cell(row.Cells, language);
        return (text.Length > 0 ? text : Cell(row.Cells, Language.EN)).Replace("\\n", "\n");
    }

    string Cell(string[] row, Language language)
    {
        int column = _columns[(int)language];
        return column >= 0 && column < row.Length ? row[column] : "";
    }
}
