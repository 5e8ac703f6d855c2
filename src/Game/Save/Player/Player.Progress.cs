namespace Figwick.Save;

// Story flags, the calendar, tournaments, the versus mode and what the shops have sold.
public sealed partial class Player
{
    public void SetTrigger(string trigger) => throw new NotSupportedException("comes with the progress");
    public void UnsetTrigger(string trigger) => throw new NotSupportedException("comes with the progress");
    public bool HasTriggered(string trigger) => throw new NotSupportedException("comes with the progress");

    public void AddToDefeatedNPCs(string? npcGUID) => throw new NotSupportedException("comes with the progress");
    public bool HasDefeatedNPC(string npcGUID) => throw new NotSupportedException("comes with the progress");
    public void ClearDefeatedNPCs() => throw new NotSupportedException("comes with the progress");

    public void TrackConversationPlayed(Conversation conversation) => throw new NotSupportedException("comes with the progress");
    public bool IsConversationPlayed(Conversation conversation) => throw new NotSupportedException("comes with the progress");

    public void CollectGlint(string guid, int dayCollected) => throw new NotSupportedException("comes with the progress");
    public bool HasCollectedGlintGUID(string guid) => throw new NotSupportedException("comes with the progress");
    public int GetCollectedGlintGUIDDay(string guid) => throw new NotSupportedException("comes with the progress");
    public void ClearCollectedGlintGUID(string guid) => throw new NotSupportedException("comes with the progress");

    public void AddToKeyTotal(string keyName) => throw new NotSupportedException("comes with the progress");
    public void RemoveFromKeyTotal(string keyName) => throw new NotSupportedException("comes with the progress");
    public int TotalForKey(string keyName) => throw new NotSupportedException("comes with the progress");

    public void AddUnlockedTunnel(string guid) => throw new NotSupportedException("comes with the progress");
    public bool HasUnlockedTunnel(string guid) => throw new NotSupportedException("comes with the progress");
    public int GetUnlockedTunnelCount() => throw new NotSupportedException("comes with the progress");
    public void AddViewedLibraryCharacter(int uid) => throw new NotSupportedException("comes with the progress");
    public bool HasViewedLibraryCharacter(int uid) => throw new NotSupportedException("comes with the progress");
    public int GetViewedLibraryCharacterCount() => throw new NotSupportedException("comes with the progress");

    public void SetCurrentDay(int day) => throw new NotSupportedException("comes with the progress");
    public void SetCurrentTime(int time) => throw new NotSupportedException("comes with the progress");
    public void SetDaysPassedInCity(CityName city, int day) => throw new NotSupportedException("comes with the progress");
    public void SetDaysPassedInCity(Dictionary<CityName, int> daysPassedInCities) =>
        throw new NotSupportedException("comes with the progress");
    public int GetDaysPassedInCity(CityName city) => throw new NotSupportedException("comes with the progress");
    public Dictionary<CityName, int> GetDaysPassedInCities() => throw new NotSupportedException("comes with the progress");
    /// <summary>Not past a news flash that is due.</summary>
    public void IncreaseCurrentTime(int increaseTime) => throw new NotSupportedException("comes with the progress");

    public void AddCompletedTournament(TournamentDefinition tournamentDef) => throw new NotSupportedException("comes with the progress");
    public bool HasCompletedTournament(TournamentDefinition tournamentDef) => HasCompletedTournament(tournamentDef.tournamentName);
    public bool HasCompletedTournament(string tournamentName) => throw new NotSupportedException("comes with the progress");
    public TournamentCompletedData? GetTournamentCompletedData(TournamentDefinition tournamentDef) =>
        throw new NotSupportedException("comes with the progress");

    public void AddPvpXP(int baseXPGained, int humanXPGained) => throw new NotSupportedException("comes with the progress");
    public void AddSkillRating(int rating, bool updatePrevRating = false) => throw new NotSupportedException("comes with the progress");

    public ShopPurchaseData? GetShopPurchaseData(string inventoryName) => throw new NotSupportedException("comes with the progress");
    public void AddFigureToPurchaseData(string inventoryName, string figureSpot) =>
        throw new NotSupportedException("comes with the progress");
    public bool HasPurchasedShopFigure(string inventoryName, string figureSpot) =>
        throw new NotSupportedException("comes with the progress");
    public void ClearShopPurchaseData() => throw new NotSupportedException("comes with the progress");
}
