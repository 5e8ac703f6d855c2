namespace Figwick.Save;

/// <summary>A player made up by content, to start the game in a certain state.</summary>
public sealed class PlayerTestData : Resource
{
    int _nextPlayerCharacterUID;

    public string playerName { get; init; } = "Default";
    public int currency { get; init; } = 500;
    public int rainbowCurrency { get; init; }
    public List<InventoryItemData> inventory { get; init; } = [];
    public List<CharacterData> characters { get; init; } = [];
    public List<int> activeParty { get; init; } = [];
    public List<int> activeTeam { get; init; } = [];
    [NameOf(Named.Figure)] public List<int> charactersAcquired { get; init; } = [];
    public List<string> unlockedTunnels { get; init; } = [];
    [NameOf(Named.Figure)] public List<int> viewedLibraryCharacters { get; init; } = [];
    public List<MissionData> activeMissions { get; init; } = [];
    public List<MissionCompletedData> completedMissions { get; init; } = [];
    public List<string> triggers { get; init; } = [];
    [NameOf(Named.Accessory)] public List<int> accessoriesAcquired { get; init; } = [];
    [NameOf(Named.Accessory)] public List<int> activeAccessories { get; init; } = [];
    public PlayerStats playerStats { get; init; } = new();
    public PvpData pvpData { get; init; } = new();
    public GameData? gameData { get; init; }

    /// <summary>Each reading hands out the next uid.</summary>
    public int nextPlayerCharacterUID { get => _nextPlayerCharacterUID++; init => _nextPlayerCharacterUID = value; }

    /// <exception cref="StartFailure">There is none: the real player must not take their place unasked.</exception>
    public static PlayerTestData Find(string path) => Resources.Load<PlayerTestData>(path)
        ?? throw new StartFailure($"There is no made-up player \"{path}\": content/Data/Test has some, such as Data/Test/Collector.");

    public CharacterData? GetCharacterDataByUid(int uid) => characters.Find(character => character.uid == uid);
}
