/*
 * Checks the story content as a whole and reports each mistake at the place where it was written.
 * Check is the way in: it fills the fields, gives the book's records their places, and then runs
 * the checks over records and cities. Communications, InCities and Demand read those fields, so
 * they work only once Check has set them.
 */
namespace Figwick.Story;

/// <summary>Refuses a story in which a player could get stuck, or which names what isn't there.</summary>
public sealed partial class StoryCheck : CrossFileCheck
{
    /// <summary>The code loads these by name.</summary>
    static readonly string[] _talksOfTheCode =
    [
        .. CoreGameTutorial.Talks, "CONVO_TOURNYREQ_SIXFIGS", "PQ-CONVO_TOURNYREQ_SIXFIGS", "CONVO_VELOCARO_DENIAL",
        "CONVO_ANY_DAILYFIGGIVEN_01", "CONVO_ANY_DAILYFIGGIVEN_02", "CONVO_ANY_DAILYFIGGIVEN_03", "CONVO_ANY_DAILYFIGGIVEN_04",
    ];

    CheckedContent _content;
    StoryBook _book;
    List<CheckedCity> _cities;
    List<Conversation> _talks;
    List<Tutorial.Tutorial> _lessons;

    CommunicatorDatabase Communications => _book.communications;

    public override void Check(CheckedContent content)
    {
        _content = content;
        _book = StoryBook.instance;
        foreach (Resource lost in content.All<Resource>().Where(static one => one is Mission or MailMessage or NewsFlash))
            content.Report(lost, "nobody finds this here: missions, mail and news are written in content/Story");
        // Demand hands Report only the record, without a place, so the book's records have to be
        // registered before the checks below complain about them.
        foreach ((object record, ContentPlace place) in _book.written) content.Add(record, place);
        _cities = [.. CheckedCity.In(content)];
        _talks = [.. content.All<Conversation>()];
        _lessons = [.. content.All<Tutorial.Tutorial>()];

        // The flag picks the message: a spoken text lacks its row in the .tsv named after the
        // story file, while any other is a text that nobody speaks.
        foreach ((ContentPlace place, string text, bool isSpoken) in _book.Untranslated())
            place.Report(isSpoken
                ? $"{Path.GetFileNameWithoutExtension(place.File)}.tsv beside it has no row for this text"
                : $"nobody says \"{text}\" any more");
        foreach (string name in _talksOfTheCode.Where(name => !IsInMainFolder(name)))
            new ContentPlace("Story/Everywhere.story", 1).Report($"the code needs a talk \"{name}\"");
        _talks.ForEach(CheckTalk);
        CheckVoices();
        Communications.missions.ForEach(CheckMission);
        Communications.mail.ForEach(CheckMail);
        Communications.newsFlashes.ForEach(CheckNews);
        _cities.ForEach(CheckCity);
        CheckUIDs();
        CheckSaveKeys();
        CheckProgress();
    }

    /// <summary>
    /// CityName.Any, the default, takes in the things of all cities.
    /// </summary>
    IEnumerable<T> InCities<T>(CityName city = CityName.Any) =>
        _cities.Where(one => city == CityName.Any || one.name == city).SelectMany(one => one.All<T>());

    /// <summary>Reports the mistake unless the condition holds.</summary>
    void Demand(bool holds, object written, string mistake)
    {
        if (!holds) _content.Report(written, mistake);
    }

    static bool IsInMainFolder(string talk) => Resources.Load<Conversation>(StoryBook.MainFolder + talk) is not null;
}
