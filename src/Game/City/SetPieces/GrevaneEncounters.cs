namespace Figwick.City;

/// <summary>
/// Where the masked villain meets the hero after a tournament. Until they have talked, the city opens there. Each city has only the places
/// that lie in it.
/// </summary>
public sealed class GrevaneEncounters : Component
{
    static readonly Vector3 _besideHero = new(-0.2f, 0.088f, -0.3f);

    public EncounterGroup? petshopTournament, shadyTournament, beachTournament, uptownTournament, jailTournament, finalTournament;

    public Vector3 GetVeskPositionForName(string convoName)
    {
        EncounterGroup? place = convoName switch
        {
            "CONVO_Grevane_afterpetstore" => petshopTournament,
            "CONVO_VESK_AFTER2NDTOURNY1" => shadyTournament,
            "CONVO_VESK_AFTER3RDTOURNY" => beachTournament,
            "CONVO_VESK_AFTERJAIL" => jailTournament,
            "CONVO_GAMEEND" => finalTournament,
            _ => null,
        };
        return place?.Grevane.Position ?? CityController.instance!.cityCharacter.Object.Position + _besideHero;
    }

    /// <summary>The place of the last meeting that is still to come, if any.</summary>
    public EncounterGroup? CheckForUnplayedGrevaneConvo()
    {
        if (FinalTournament.instance is { isDue: true }) return finalTournament;
        // A mission that was won in a battle counts too: it is collected only here, with its talk.
        IEnumerable<int> done = Player.instance.activeMissions.Where(static record => record.completed).Select(static record => record.uid);
        return Player.instance.completedMissions.Select(static record => record.uid).Concat(done)
            .Where(IsTalkDue).Select(PlaceOf).LastOrDefault(static place => place is not null);
    }

    static bool IsTalkDue(int missionUID) =>
        GameManager.instance.communicatorDatabase.GetMission(missionUID) is { type: MissionType.Story, completionConvo: { } talk }
        // A talk that was held while the reward was collected isn't noted under this key, but only among the conversations played.
        && SaveUtility.GetInt(CityController.PlayedPrefix + talk.Name) == 0 && !Player.instance.IsConversationPlayed(talk);

    EncounterGroup? PlaceOf(int missionUID) => missionUID switch
    {
        8 => petshopTournament,
        13 => shadyTournament,
        18 => beachTournament,
        20 => uptownTournament,
        36 => jailTournament,
        37 => finalTournament,
        _ => null,
    };
}
