namespace Figwick.Story;

/// <summary>
/// A line of a story file: <c>head words: text</c>. The first word says what the line is, and whoever reads it takes the others
/// one by one.
/// </summary>
sealed class StoryLine
{
    readonly string[] _words;
    int _taken = 1;
    bool _isTextTaken;

    StoryLine(ContentPlace place, string head, string? text)
    {
        this.place = place;
        _words = head.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        this.text = text;
    }

    public ContentPlace place { get; }
    public string verb => _words[0];
    /// <summary>What follows the colon.</summary>
    public string? text { get; }
    /// <summary>The heroes named in brackets at its start; 0 for a line that all have.</summary>
    public CityCharacterType heroes { get; private set; }
    public bool isRead => _taken == _words.Length;
    public string? next => isRead ? null : _words[_taken];

    /// <summary>All lines of a file that say something. One that makes no sense is reported and left out.</summary>
    public static List<StoryLine> Split(string file, string content)
    {
        List<StoryLine> lines = [];
        int number = 0;
        foreach (string written in content.Split('\n', StringSplitOptions.TrimEntries))
        {
            var place = new ContentPlace(file, ++number);
            if (written == "" || written[0] == '#') continue;
            try
            {
                Add(lines, place, written);
            }
            catch (FormatException mistake)
            {
                place.Report(mistake.Message);
            }
        }
        return lines;
    }

    static void Add(List<StoryLine> lines, ContentPlace place, string written)
    {
        string[] parts = written.Split(':', 2, StringSplitOptions.TrimEntries);
        (string head, string? text) = (parts[0], parts.ElementAtOrDefault(1));
        if (text == "") throw new FormatException("nothing follows the colon");
        CityCharacterType heroes = 0;
        if (head.StartsWith('[') && head.IndexOf(']') is > 0 and var end)
        {
            foreach (string hero in head[1..end].Split(' ', StringSplitOptions.RemoveEmptyEntries))
                heroes |= Choice<CityCharacterType>(hero);
            head = head[(end + 1)..].Trim();
        }
        if (head == "") throw new FormatException("a line begins with a speaker or with what it does");
        lines.Add(new(place, head, text) { heroes = heroes });
    }

    public static T Choice<T>(string word) where T : struct, Enum =>
        !char.IsDigit(word[0]) && Enum.TryParse(word, ignoreCase: true, out T value) ? value
        : throw new FormatException($"\"{word}\" is none of {string.Join(", ", Enum.GetNames<T>())}");

    /// <param name="what">For the message when the line has ended too soon.</param>
    public string Word(string what) => isRead ? throw new FormatException($"\"{verb}\" needs {what}") : _words[_taken++];

    public T Choice<T>() where T : struct, Enum => Choice<T>(Word($"one of {string.Join(", ", Enum.GetNames<T>())}"));

    public int Number() => int.TryParse(Word("a number"), out int number) && number >= 0 ? number
        : throw new FormatException($"\"{_words[_taken - 1]}\" is no number from 0 up");

    /// <summary>A number, or 1 where none stands.</summary>
    public int Count() => int.TryParse(next, out _) ? AtLeastOne(Number()) : 1;

    public static int AtLeastOne(int count) => count >= 1 ? count : throw new FormatException("a count is 1 or more");

    public string Text()
    {
        if (text is null) throw new FormatException($"\"{verb}\" needs a colon and a text");
        _isTextTaken = true;
        return text.Replace("{0}", "").IndexOfAny(['{', '}']) < 0 ? text : throw new FormatException("only {0} can stand in braces");
    }

    /// <summary>Takes the next word if it is this one.</summary>
    public bool Has(string word)
    {
        if (next != word) return false;
        _taken++;
        return true;
    }

    /// <summary>The words that are left, up to a certain one.</summary>
    public string Rest(string? until = null)
    {
        int first = _taken;
        while (!isRead && next != until) _taken++;
        return string.Join(' ', _words[first.._taken]);
    }

    /// <summary>The rest, as things with commas between them.</summary>
    public string[] List(string what, string? until = null) =>
        Rest(until).Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } things
            ? things : throw new FormatException($"\"{verb}\" needs {what}");

    /// <summary>Lets a reader have the line. What it can't understand, or leaves over, is reported.</summary>
    public void Read(Action<StoryLine> reader)
    {
        try
        {
            reader(this);
            if (!isRead) throw new FormatException($"\"{Rest()}\" means nothing after \"{verb}\"");
            if (text is not null && !_isTextTaken) throw new FormatException($"nobody reads a text after \"{verb}\"");
        }
        catch (FormatException mistake)
        {
            place.Report(mistake.Message);
        }
    }

    public FormatException Unknown(string where, params IEnumerable<string> verbs) =>
        new($"there is no line \"{verb}\" in {where}{Nearest.Hint(verb, verbs)}");
}
