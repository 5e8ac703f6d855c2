namespace Figwick.Save;

/// <summary>
/// The player's whole state while the game runs. Lists are handed out as they are: callers may change them, and then tell
/// the others themselves.
/// </summary>
public sealed partial class Player
{
    public const int MostInParty = 6;
    public const int MostInTeam = 3;
    public const int MostAccessories = 6;

    static readonly WorldValue<Player?> _instance = new();

    int _nextPlayerCharacterUID;
    // Only older saves have entries here, which are kept.
    readonly List<int> _completedNewsFlashes = [];
    readonly List<NewsFlashData> _newsFlashes = [];
    readonly List<string> _unlockedTunnels = [];
    readonly List<int> _viewedLibraryCharacters = [];
    readonly List<ShopPurchaseData> _shopPurchaseData = [];
    readonly List<KeyValuePair<CityName, int>> _daysPassedInCity = [];

    Player() { }

    /// <summary>Made and loaded when it is first asked for.</summary>
    public static Player instance
    {
        get
        {
            if (_instance.Value is { } player) return player;
            // Kept before it is loaded, as loading asks for the instance again.
            _instance.Value = player = new();
            player.Load();
            return player;
        }
    }

    public string name { get; private set; } = FirstName;
    /// <summary>Each reading hands out the next uid.</summary>
    public int nextPlayerCharacterUID => _nextPlayerCharacterUID++;

    public List<Character> characters { get; } = [];
    public List<Character> activeParty { get; } = [];
    public List<Character> activeTeam { get; } = [];
    /// <summary>Every kind of figure the player has ever owned.</summary>
    public List<int> charactersAcquired { get; } = [];

    public int currency { get; private set; } = GameManager.instance.gameSettings.startingCurrency;
    public int rainbowCurrency { get; private set; } = GameManager.instance.gameSettings.startingRainbowCurrency;
    // These two last only as long as the run.
    public int currencyTickets { get; private set; }
    public int batteries { get; private set; }

    public List<InventoryItem> inventory { get; } = [];
    public List<int> accessories { get; } = [];
    public List<int> activeAccessories { get; } = [];
    public List<int> repaintSlotsAcquired { get; } = [];
    public List<FreeRepaintSlot> freeRepaintSlots { get; } = [];

    public List<MailData> activeMail { get; } = [];
    public List<MissionData> activeMissions { get; } = [];
    public List<MissionCompletedData> completedMissions { get; } = [];
    public DailyMissionData? currentDailyMission { get; private set; }
    public DailyMissionData? lastCompletedDailyMission { get; private set; }

    public HashSet<string> triggers { get; } = [];
    /// <summary>Whom the player has beaten since the day began.</summary>
    public List<string> defeatedNPCs { get; } = [];
    public List<TournamentCompletedData> completedTournaments { get; } = [];
    public int currentDay { get; private set; }
    /// <summary>The clock's seconds since the day began.</summary>
    public int currentTime { get; private set; }
    public PlayerStats playerStats { get; private set; } = new();
    public PvpData pvpData { get; private set; } = new();

    public List<InventoryItem> modChipItems => inventory.FindAll(stack => stack.item is ModChipDefinition);
    public List<InventoryItem> accessoryItems => inventory.FindAll(stack => stack.item is AccessoryItemDefinition);
    public List<InventoryItem> questItems => inventory.FindAll(stack => stack.item is QuestItemDefinition);
    public int totalUnreadMail => activeMail.Count(mail => !mail.viewed);
    public int totalNewCharacters => characters.Count(character => !character.isViewed);
    public bool allPartyAlive => activeParty.TrueForAll(character => !character.isDead);
    public bool isActivePartyFull => activeParty.Count >= MostInParty;

    /// <summary>Empty: whoever calls it through <see cref="instance"/> has already made and loaded the player.</summary>
    public void Init() { }
}
