[assembly: ContentSource(typeof(StoryBook))]

namespace Figwick.Story;

/// <summary>
/// The files of content/Story (its README has the notation), made into talks, missions, mail and news with their texts. They are
/// read when the first of them is asked for, and found like all other content: by path, and by key. The words of Beans.story in
/// the other languages stand in Beans.tsv.
/// </summary>
public sealed class StoryBook : ContentSource
{
    public const string MainFolder = "Data/PV2/", OtherFolder = "Data/Conversations/";
    const string DatabasePath = "Data/Communicator/CommunicatorDatabase";

    /// <summary>A record holds one of each, so a second line would quietly undo the first.</summary>
    static readonly string[] _singleLines =
    [
        "gives", "completes", "achievement", "then", "line", "pictured", "city", "hint", "closing", "animation", "next", "refusal",
        "answers", "for", "text", "signed", "after", "follows",
    ];

    readonly Dictionary<string, Conversation> _talks = [];
    readonly Dictionary<(string Sheet, string Key), (StoryLine Line, int? Part)> _texts = [];
    readonly List<(RecordReader Reader, List<StoryLine> Lines)> _unread = [];
    bool _isBegun;

    public static StoryBook instance => Resources.Source<StoryBook>().Opened();

    /// <summary>
    /// All missions, mail and news. Content that is loaded while the book is still being read may ask for them too: until then only their
    /// names are sure to be filled in.
    /// </summary>
    public static CommunicatorDatabase records => Resources.Source<StoryBook>().Begun().communications;

    /// <summary>Each record and each item of a talk, with the line that it came from.</summary>
    internal List<(object Record, ContentPlace Place)> written { get; } = [];
    /// <summary>The lines whose words the player reads.</summary>
    internal List<StoryLine> spoken { get; } = [];
    /// <summary>The story missions after which nothing is meant to follow.</summary>
    internal HashSet<Mission> endings { get; } = [];
    internal CommunicatorDatabase communications { get; } = Named(new CommunicatorDatabase(), "CommunicatorDatabase");

    /// <summary>
    /// For tests: adds what a file with this text would. It replaces talks of the same path, and records of the same uid.
    /// </summary>
    public void AddFixture(string text)
    {
        int known = written.Count;
        Begin([("Fixture.story", text)]);
        ReadLines();
        foreach ((object record, _) in written[known..])
        {
            if (record is Mission mission) communications.missions.RemoveAll(old => old != mission && old.uid == mission.uid);
            if (record is MailMessage mail) communications.mail.RemoveAll(old => old != mail && old.uid == mail.uid);
            if (record is NewsFlash flash) communications.newsFlashes.RemoveAll(old => old != flash && old.uid == flash.uid);
        }
    }

    protected override Resource? Find(string path)
    {
        if (path == DatabasePath) return Opened().communications;
        bool isTalk = path.StartsWith(MainFolder, StringComparison.Ordinal) || path.StartsWith(OtherFolder, StringComparison.Ordinal);
        return isTalk ? Opened()._talks.GetValueOrDefault(path) : null;
    }

    // Doesn't read the book first. Only its records know its keys, so whoever asks for one of them has read it, and the interface asks here
    // for each text that it finds nowhere else.
    protected override string? FindText(string sheet, string key, Language language) =>
        _texts.TryGetValue((sheet, key), out var text) ? PartOf(Translate(text.Line, language), text.Part).Replace("\\n", "\n") : null;

    static string Translate(StoryLine line, Language language)
    {
        string english = line.text!;
        return language == Language.EN ? english : FindTranslation(TranslationsOf(line.place.File), english, language) ?? english;
    }

    /// <summary>The path of the table that has the words of a story file in the other languages.</summary>
    static string TranslationsOf(string file) => Path.ChangeExtension(file, null);

    /// <summary>Texts that their table lacks, and those that it has though nobody says them any more.</summary>
    internal IEnumerable<(ContentPlace Place, string Text, bool IsSpoken)> Untranslated()
    {
        foreach (var file in spoken.GroupBy(line => line.place.File))
        {
            string table = TranslationsOf(file.Key);
            Dictionary<string, int> translated = KeysOf(table);
            foreach (StoryLine line in file)
                if (!translated.ContainsKey(line.text!)) yield return (line.place, line.text!, true);
            foreach (string text in translated.Keys.Except(file.Select(line => line.text!)))
                yield return (new(table + ".tsv", translated[text]), text, false);
        }
    }

    StoryBook Opened()
    {
        Begun().ReadLines();
        return this;
    }

    /// <summary>Every record exists before any is filled, so that a line may name what stands later or in another file.</summary>
    StoryBook Begun()
    {
        if (_isBegun) return this;
        _isBegun = true;
        Begin(ReadFiles("Story", ".story"));
        return this;
    }

    void Begin(IEnumerable<(string File, string Text)> files)
    {
        foreach ((string file, string text) in files)
        {
            List<StoryLine>? lines = null;
            foreach (StoryLine line in StoryLine.Split(file, text))
            {
                if (line.verb is "talk" or "story" or "side" or "mail" or "news")
                {
                    lines = [];
                    line.Read(heading => _unread.Add((Begin(heading), lines)));
                }
                else if (lines is null) line.place.Report("a file begins with a talk, story, side, mail or news");
                else if (_singleLines.Contains(line.verb) && lines.Exists(earlier => earlier.verb == line.verb))
                    line.place.Report($"there can be only one \"{line.verb}\", and it stands above");
                else lines.Add(line);
            }
        }
    }

    void ReadLines()
    {
        if (_unread.Count == 0) return;
        (RecordReader Reader, List<StoryLine> Lines)[] begun = [.. _unread];
        // Emptied first: a line may name something that is looked up in this book, which leads back here.
        _unread.Clear();
        foreach ((RecordReader reader, List<StoryLine> lines) in begun)
        {
            foreach (StoryLine line in lines) line.Read(reader.Read);
            reader.Finish();
        }
    }

    RecordReader Begin(StoryLine heading)
    {
        if (heading.verb == "talk")
        {
            Conversation talk = BeginTalk(heading);
            return new TalkReader(this, talk, IsInMainFolder(talk) ? talk.Name : $"OTHER_{talk.Name}");
        }
        int uid = heading.Number();
        string name = heading.Word("a name of one word after its uid");
        return heading.verb switch
        {
            "mail" => new MailReader(this, List(new MailMessage { uid = uid }, communications.mail), heading),
            "news" => new NewsReader(this, List(new NewsFlash { uid = uid }, communications.newsFlashes), heading),
            _ => new MissionReader(this, List(new Mission { uid = uid }, communications.missions), heading),
        };

        T List<T>(T record, List<T> list) where T : Resource
        {
            list.Add(Named(record, name));
            written.Add((record, heading.place));
            return record;
        }
    }

    Conversation BeginTalk(StoryLine heading)
    {
        Conversation talk = Named(new Conversation(), heading.Word("a name"));
        string[] folders = !heading.Has("in") ? [MainFolder] : heading.Word("a folder") switch
        {
            "Conversations" => [OtherFolder],
            "both" => [MainFolder, OtherFolder],
            _ => throw new FormatException("a talk may be \"in Conversations\" or \"in both\""),
        };
        foreach (string folder in folders) _talks[folder + talk.Name] = talk;
        written.Add((talk, heading.place));
        return talk;
    }

    bool IsInMainFolder(Conversation talk) => _talks.GetValueOrDefault(MainFolder + talk.Name) == talk;

    /// <summary>Puts the words of a line into a sheet. Where they are a heading and a body with "|" between, one of the two.</summary>
    internal LocalizedString AddText(StoryLine line, string sheet, string key, int? part = null)
    {
        string text = PartOf(line.Text(), part).Replace("\\n", "\n");
        _texts[(sheet, key)] = (line, part);
        spoken.Add(line);
        return new() { key = key, text = text };
    }

    static string PartOf(string words, int? part)
    {
        if (part is not { } index) return words;
        if (words.Split('|', StringSplitOptions.TrimEntries) is { Length: 2 } parts) return parts[index];
        throw new FormatException("this text is a heading and a body, with \"|\" between them");
    }

    internal string TalkPath(string name)
    {
        if (_talks.ContainsKey(MainFolder + name)) return MainFolder + name;
        if (_talks.ContainsKey(OtherFolder + name)) return OtherFolder + name;
        throw new FormatException($"there is no talk \"{name}\"{Nearest.Hint(name, _talks.Values.Select(talk => talk.Name))}");
    }

    internal Conversation Talk(string name) => _talks[TalkPath(name)];
}
