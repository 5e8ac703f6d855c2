/*
 * Carries the player between memory and the save: Player.ToRecord fills a record, and Player.Take
 * copies one into the running player. Reading a save runs no constructor, so the initialisers here
 * serve records made in code, such as the nearly empty one that a reset hands to Take. A list that
 * an older save lacks therefore stays null unless HandleSerializationVersioning sets it, and Take
 * treats a null list as empty.
 */
namespace Figwick.Save;

/// <summary>Everything about the player that outlives the run. Fields are saved in this order, under these names.</summary>
public sealed class PlayerData : IVersionedRecord
{
    public string name = "";
    public int nextPlayerCharacterUID;
    public List<CharacterData> characters = [];
    // Figures by their own uid.
    public List<int> activeParty = [];
    /// <summary>
    /// Take clears the running team without reading this, so a player loaded from a save starts
    /// with no team.
    /// </summary>
    public List<int> activeTeam = [];
    public List<int> charactersAcquired = [];
    public List<string> defeatedNPCs = [];
    public List<string> triggers = [];
    public List<int> accessoriesAcquired = [];
    public List<int> repaintSlotsAcquired = [];
    public List<int> activeAccessories = [];
    public int currentDay;
    public int currentTime;
    public List<KeyValuePair<CityName, int>> daysPassedInCity = [];
    public List<InventoryItemData> inventory = [];
    public List<MailData> activeMail = [];
    public List<MissionData> activeMissions = [];
    public List<NewsFlashData> activeNewsFlashes = [];
    public List<MissionCompletedData> completedMissions = [];
    public List<TournamentCompletedData> completedTournaments = [];
    public List<int> completedNewsFlashes = [];
    public List<string> unlockedTunnels = [];
    public List<int> viewedLibraryCharacters = [];
    public List<ShopPurchaseData> shopPurchaseData = [];
    public DailyMissionData? currentDailyMission;
    public DailyMissionData? lastCompletedDailyMission;
    public List<DailyMissionData> dailyMissions = [];
    public List<DailyMissionData> completedDailyMissions = [];
    public List<DailyMissionData> weeklyCompletedDailyMissions = [];
    public DailyMissionData? currentlyAvailableDailyMission;
    public List<FreeRepaintSlot> freeRepaintSlots = [];
    public PlayerStats playerStats = new();
    public int currency;
    public int rainbowCurrency;
    public PvpData pvpData = new();

    public void HandleSerializationVersioning()
    {
        completedMissions = [];
        completedTournaments = [];
        dailyMissions = [];
        completedDailyMissions = [];
        weeklyCompletedDailyMissions = [];
        repaintSlotsAcquired = [];
        freeRepaintSlots = [];
        // Take assigns the stats without a fallback and PlayerDataCheck refuses null, so a save
        // that lacks them depends on this.
        playerStats = new();
    }
}
