namespace Figwick.Story;

// What a save tells apart by a number or a name must have one of its own.
public sealed partial class StoryCheck
{
    const int FirstDailyUID = 10000, LastDailyUID = 10006;

    /// <summary>
    /// Each of these names has a talk in both folders of talks. The code loads either of them, and playing one counts for the other.
    /// </summary>
    static readonly string[] _talksInBothFolders =
        ["CONVO_VESK_AFTER2NDTOURNY1", "CONVO_VESSIN_KOLVIRA", "CONVO_TARNEX_KOLVIRA", "CONVO_PELMOT_KOLVIRA"];

    void CheckUIDs()
    {
        DemandUnique(Communications.missions.Select(mission => (mission.uid, (object)mission)), "the uid");
        DemandUnique(Communications.missions.Select(mission => (mission.Name, (object)mission)), "the name");
        DemandUnique(Communications.mail.Select(mail => (mail.uid, (object)mail)), "the uid");
        DemandUnique(Communications.newsFlashes.Select(flash => (flash.uid, (object)flash)), "the uid");
        foreach (Mission mission in Communications.missions)
            Demand(mission.uid is < FirstDailyUID or > LastDailyUID, mission, $"the uid \"{mission.uid}\" is a daily mission's");
    }

    void CheckSaveKeys()
    {
        (string Key, object Owner)[] things =
        [
            .. InCities<CityGlint>().Select(glint => (glint.guid, glint)),
            .. InCities<QuestItem>().Select(thing => (thing.guid, thing)),
            .. InCities<CityQuestItem>().Select(thing => (thing.guid, thing)),
            .. InCities<Tunnel>().Select(manhole => (manhole.guid, manhole)),
            .. InCities<NewGUID>().Select(name => (name.guid, name)),
        ];
        DemandUnique(
        [
            .. _talks.Where(talk => !_talksInBothFolders.Contains(talk.Name)).Select(talk => (talk.Name, talk)),
            .. things,
            .. InCities<CityEntityEvent>().Select(spot => (spot.guid, spot)),
            // Several things may change at the same event, and share its name as their key.
            .. InCities<CommunicatorEventListener>().DistinctBy(one => one.listenForEventName).Select(one => (one.listenForEventName, one)),
        ], "the save key");
        DemandUnique(InCities<CoinSpawn>().Select(row => (row.shortGUID(), (object)row)), "the beginning of its guid");
    }

    void DemandUnique<T>(IEnumerable<(T Key, object Owner)> all, string what)
    {
        var keys = all.Where(one => one.Key is not "").ToLookup(one => one.Key, one => one.Owner);
        foreach (var same in keys)
            foreach (object later in same.Skip(1))
            {
                string free = FreeNumber.Hint(keys.Select(one => one.Key));
                _content.Report(later, $"{what} \"{same.Key}\" is used already, in {_content.PlaceOf(same.First())}{free}");
            }
    }
}
