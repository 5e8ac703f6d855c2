namespace Figwick.Story;

enum FactKind { Given, Done, Talk, Trigger, Mail, News, Item, Message, Thing, Askable, Opponent, Tagged, Mailbox, Wares }

/// <summary>
/// Something that can come true in a game, as often as <paramref name="Count"/> says: a mission is given, a message is sent.
/// </summary>
readonly record struct Fact(FactKind Kind, string Id, int Count = 1, CityName City = CityName.Any)
{
    public static Fact Given(int mission) => new(FactKind.Given, $"{mission}");
    public static Fact Done(int mission) => new(FactKind.Done, $"{mission}");
    public static Fact Talk(Conversation talk) => new(FactKind.Talk, talk.Name);
    public static Fact Message(string message, int count = 1) => new(FactKind.Message, message, count);
    /// <summary>What one of a mission's orders asks for is on sale.</summary>
    public static Fact Wares(Mission mission, int order) => new(FactKind.Wares, $"{order + 1} of mission {mission.uid}");
    public static Fact Of(FactKind kind, object id) => new(kind, $"{id}");

    string NameOfMission => StoryBook.records.GetMission(int.Parse(Id))?.Name ?? Id;

    public override string ToString() => Kind switch
    {
        FactKind.Given => $"mission {NameOfMission} is given",
        FactKind.Done => $"mission {NameOfMission} is done",
        FactKind.Wares => $"purchase {Id} is on sale",
        _ => $"{Kind.ToString().ToLowerInvariant()} {Id}",
    };
}

/// <summary>One way for a fact to come true, and what must be true before.</summary>
/// <param name="author">The record or component whose line is named when something is wrong with it.</param>
sealed class Way(Fact result, object author, Fact[] needs)
{
    public Fact result { get; } = result;
    public object author { get; } = author;
    public Fact[] needs { get; } = needs;
    /// <summary>What closes this way for good when the player misses it; none when the way stays open.</summary>
    public string? missable { get; init; }
    /// <summary>The thing or person that counts just once; none when the way can be gone again and again.</summary>
    public object? single { get; init; }
}

/// <summary>
/// All that leads to something in the story, gathered from missions, talks, mail, news and the cities. It knows only what must
/// have happened, never what must not: whether states hide each other is for the test that plays the story to find.
/// </summary>
sealed partial class StoryMap
{
    readonly List<Way> _ways = [];

    public IReadOnlyList<Way> ways => _ways;
    /// <summary>Everything that anybody waits for, whether it leads on or not.</summary>
    public List<(Fact Fact, object Author)> waits { get; } = [];

    public static IEnumerable<Way> WaysTo(Fact fact, IEnumerable<Way> among) => among.Where(way =>
        way.result.Kind == fact.Kind && way.result.Id == fact.Id
        && (fact.City == CityName.Any || way.result.City == CityName.Any || way.result.City == fact.City));

    /// <summary>How often those ways can make it true.</summary>
    public static int Supply(Fact fact, IEnumerable<Way> among)
    {
        Way[] leading = [.. WaysTo(fact, among)];
        return leading.Any(way => way.single is null) ? int.MaxValue : leading.DistinctBy(way => way.single).Count();
    }

    /// <summary>The ways that a player can go, in an order in which they can be gone.</summary>
    public List<Way> Reach(Func<Way, bool> isUsable)
    {
        List<Way> gone = [], left = [.. _ways.Where(isUsable)];
        while (true)
        {
            ILookup<(FactKind, string), Way> known = gone.ToLookup(way => (way.result.Kind, way.result.Id));
            List<Way> open = left.FindAll(way => way.needs.All(need => Supply(need, known[(need.Kind, need.Id)]) >= need.Count));
            if (open.Count == 0) return gone;
            gone.AddRange(open);
            left = [.. left.Except(open)];
        }
    }

    void Add(Fact result, object author, Fact[] needs, string? missable = null, object? single = null) =>
        _ways.Add(new(result, author, needs) { missable = missable, single = single });

    Fact[] WaitFor(object author, IEnumerable<Fact> facts)
    {
        Fact[] needs = [.. facts];
        waits.AddRange(needs.Select(need => (need, author)));
        return needs;
    }
}
