/*
 * Keeps the game's tables once they have been read. Each property calls `Load` on its first use
 * and stores the result in its backing field, so later reads return the same object. `Init` reads
 * many of the properties early, so that their loading is done before a scene asks. The other
 * tables load at their first use.
 */
namespace Figwick.Core;

/// <summary>
/// The tables of the game, each loaded when it is first asked for. A table that is missing is looked for again the next time.
/// </summary>
public sealed class GameManager
{
    /// <summary>
    /// The loaded tables are held by the instance, not in static fields, so a different instance
    /// starts with none and loads its own.
    /// </summary>
    static readonly WorldValue<GameManager> _instance = new(() => new());

    public static GameManager instance => _instance.Value;

    /// <summary>
    /// `??=` stores what `Load` returns and skips the load while the field isn't null. Keep the
    /// path as one whole literal: `CodeCheck` searches the source for the opening quote followed by
    /// the path, and can name the file and line of a lost one only if it finds that.
    /// </summary>
    public CharacterDatabase characterDatabase => field ??= Load<CharacterDatabase>("Data/Characters/AllCharacters");
    public AbilityDatabase abilityDatabase => field ??= Load<AbilityDatabase>("Data/Abilities/AllAbilities");
    public ItemDatabase itemDatabase => field ??= Load<ItemDatabase>("Data/Items/ItemDatabase");
    public BattleArenaDatabase battleArenaDatabase => field ??= Load<BattleArenaDatabase>("Data/BattleArenaDatabase");
    public GameSettings gameSettings => field ??= Load<GameSettings>("Data/GameSettings");
    public CommunicatorDatabase communicatorDatabase => field ??= Load<CommunicatorDatabase>("Data/Communicator/CommunicatorDatabase");
    public ShopDatabase shopDatabase => field ??= Load<ShopDatabase>("Data/ShopDatabase");
    public NPCDatabase npcDatabase => field ??= Load<NPCDatabase>("Data/NPC/NPCDatabase");
    /// <summary>The one table that may lie in either of two places.</summary>
    public AchievementsDatabase achievementsDatabase =>
        field ??= Resources.Load<AchievementsDatabase>("Data/Achievements") ?? Load<AchievementsDatabase>("Data/AchievementsDatabase");
    public GameSkinDatabase gameSkinDatabase => field ??= Load<GameSkinDatabase>("Data/GameSkinDatabase");
    public TagCollection tagCollection => field ??= Load<TagCollection>("Data/Tags");
    public DailyMissionRewards dailyMissionRewards => field ??= Load<DailyMissionRewards>("Data/DailyMissionRewards");
    public CityLocationMusicDatabase cityLocationMusicDatabase =>
        field ??= Load<CityLocationMusicDatabase>("Data/CityLocationMusicDatabase");
    public CityCharacterVODatabase characterVODatabase => field ??= Load<CityCharacterVODatabase>("Data/CityCharacterVODatabase");
    public AIConfig aiConfig => field ??= Load<AIConfig>("Data/AIConfig");
    public StoryMissionPaths storyMissionPaths => field ??= Load<StoryMissionPaths>("Data/StoryMissionPaths");
    public MorvaskLevelTable morvaskLevelTable => field ??= Load<MorvaskLevelTable>("Data/Morvask/MorvaskLevelTable");
    public MorvaskSettings morvaskSettings => field ??= Load<MorvaskSettings>("Data/Morvask/MorvaskSettings");
    public PV2NetMatchmakingSettings matchmakingSettings => field ??= Load<PV2NetMatchmakingSettings>("Data/MatchmakingSettings");
    public FlashSaleSettings flashSaleSettings => field ??= Load<FlashSaleSettings>("Data/FlashSaleSettings");
    /// <summary>
    /// Not read in `Init`, so the first caller waits for the load. The same goes for
    /// `flashSaleSettings`, `challengeModeDatabase`, `teamStatBonusDatabase` and `iapConfig`.
    /// </summary>
    public ValdrenPointsLevel valdrenLevels => field ??= Load<ValdrenPointsLevel>("Data/Challenges/ValdrenPointsLevels");
    public ChallengeModeDatabase challengeModeDatabase => field ??= Load<ChallengeModeDatabase>("Data/Challenges/ChallengeModeDatabase");
    public TeamStatBonusDatabase teamStatBonusDatabase => field ??= Load<TeamStatBonusDatabase>("Data/TeamStatBonusDatabase");
    public IAPConfiguration iapConfig => field ??= Load<IAPConfiguration>("Data/IAPConfig");

    /// <summary>Loads what every scene needs while the splash screens still show.</summary>
    public void Init()
    {
        // The count is read from the table at once, so a missing character table fails here with a
        // null reference. The tables below are only touched, and a missing one goes unnoticed
        // until its first real use.
        Log.Info($"Total Active Characters: {characterDatabase.totalActiveCharacters}");
        // Assigning to a discard still runs the getter, and that is what loads the table. Removing
        // such a line breaks nothing outright, but moves the load to whoever asks first. A new
        // table needs a line here only if it should be ready early.
        _ = abilityDatabase;
        _ = itemDatabase;
        _ = battleArenaDatabase;
        _ = gameSettings;
        _ = communicatorDatabase;
        _ = shopDatabase;
        _ = npcDatabase;
        _ = achievementsDatabase;
        _ = gameSkinDatabase;
        _ = tagCollection;
        _ = dailyMissionRewards;
        _ = cityLocationMusicDatabase;
        _ = characterVODatabase;
        _ = aiConfig;
        _ = storyMissionPaths;
        _ = morvaskLevelTable;
        _ = morvaskSettings;
        _ = matchmakingSettings;
    }

    // The content check sees to it that each table is there, so callers needn't ask.
    static T Load<T>(string path) where T : Resource => Resources.Load<T>(path)!;
}
