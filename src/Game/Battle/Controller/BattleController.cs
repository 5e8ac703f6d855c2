namespace Figwick.Battle;

/// <summary>
/// Runs a battle from its set-up to its end. Everybody in the scene reaches the others through it. Each stage of the battle
/// has a file of its own.
/// </summary>
public sealed partial class BattleController : SceneController
{
    static readonly Living<BattleController> _instance = new();
    static readonly WorldValue<BattleDefinition?> _battleDefinition = new();
    static readonly WorldValue<BattleResult?> _battleResult = new();

    /// <summary>None outside the battle's scene.</summary>
    public static BattleController? instance => _instance.Value;
    /// <summary>Set before the scene loads; forgotten after a victory, kept after a defeat.</summary>
    public static BattleDefinition? battleDefinition { get => _battleDefinition.Value; set => _battleDefinition.Value = value; }
    /// <summary>None until the last figure of a side has fallen.</summary>
    public static BattleResult? battleResult { get => _battleResult.Value; private set => _battleResult.Value = value; }
    /// <summary>Another player's machine fights the same battle, and must come to the same end.</summary>
    public static bool isNetworkBattle => battleDefinition is { playerAIType: PlayerAIType.Network };

    public Camera guiCamera;
    public SplitCameras splitCameras;
    public BattleCamera playerBattleCamera;
    public BattleCamera enemyBattleCamera;
    public ActionMeter playerActionMeter;
    public ActionMeter enemyActionMeter;
    public PortraitSwitcher playerPortraits;
    public PortraitSwitcher enemyPortraits;
    public AccessoryBattleButton playerAccessoryButton;
    public AccessoryBattleButton enemyAccessoryButton;
    public EmoteUI playerEmoteUI;
    public EmoteUIEnemy enemyEmoteUI;
    public Label pvpEnemyPlayerName;
    // A challenge writes here how long swapping stays locked.
    public Label playerPortraitSwitcherTimer;
    public Label enemyPortraitSwitcherTimer;
    public SimpleSpriteFader blackFade;
    /// <summary>Found in the scene, if content doesn't set it.</summary>
    public PauseButton pauseButton;
    public DefeatScreen defeatScreen;
    public VictoryScreen victoryScreen;
    public PauseScreen pauseScreen;
    public LevelUpScreen levelUpScreen;
    public WalletGUI walletGUI;
    public BatteryGUI batteryGUI;
    public BattleCountdown battleCountdown;

    public float goTapBonusMultiplier = 1;
    [MustSend("split", "intro"), MustSend("complete", "intro")]
    public StateMachine battleSpawnAnimController;
    public StateMachine battleVictoryAnimController;
    public StateMachine accessoryIntroAnimController;
    // Where the others of a team stand, seen from the one in front.
    public Vector3 secondCharacterOffset = new(1.5f, 0, 0);
    public Vector3 thirdCharacterOffset = new(-1.5f, 0, 0);
    // How figures appear at the beginning, in seconds.
    public float explosionDelay = 3.5f;
    public float spawnStaggerDelay = 0.5f;
    public float fadeStartDelay;
    public float fadeDuration = 1;
    public Ease fadeEaseFunction = Ease.InSine;

    // For a battle scene that is started by itself.
    public List<CharacterData> playerCharacters = [];
    public List<CharacterData> enemyCharacters = [];
    /// <summary>The uid of an arena that comes before every other choice; below 0 for none.</summary>
    public int testBattleArena = -1;
    public PlayerAIType playerAIType;
    public ChallengeModeType testChallengeMode = ChallengeModeType.None;
    public int accessoryUID = -1;
    public int enemyAccessoryUID = -1;

    public BattleController()
    {
        playerSide = new(this, isPlayer: true);
        enemySide = new(this, isPlayer: false);
    }

    public BattleSide playerSide { get; }
    public BattleSide enemySide { get; }

    [NotContent]
    public BattleCharacter playerCharacter { get => playerSide.character; set => playerSide.character = value; }
    [NotContent]
    public BattleCharacter enemyCharacter { get => enemySide.character; set => enemySide.character = value; }
    public List<Character> playerParty => playerSide.party;
    public List<Character> enemyParty => enemySide.party;
    public bool isPlayerPartyDead => playerSide.isPartyDead;
    public bool isEnemyPartyDead => enemySide.isPartyDead;
    public int numAliveInPlayerParty => playerParty.Count(character => !character.isDead);
    public int averageCharacterLevelInBattle => (int)playerParty.Concat(enemyParty).Average(character => character.level);

    /// <summary>None when the tables have no arena.</summary>
    public BattleArenaData? arenaData { get; private set; }
    public AudioSource? battleTheme { get; private set; }
    DiminishingReturns? diminishingReturnsUtil { get; set; }

    /// <summary>The meters have begun to fill.</summary>
    public bool battleStarted { get; private set; }
    public bool battleEnded { get; private set; }
    public bool isBattleRunning => battleStarted && !battleEnded;

    /// <summary>The story goes on by itself when the battle is over.</summary>
    [NotContent]
    public bool useFlashbackBattleEnding { get; set; }
    /// <summary>While set, a long press on a button explains nothing.</summary>
    [NotContent]
    public bool ignoreLongPress { get; set; }
    [NotContent]
    public bool tofuUsed { get; set; }

    public BattleSide SideOf(ActionMeter meter) => meter == playerActionMeter ? playerSide : enemySide;
    /// <summary>Also tells the side of a model that stands beside the one in front for a moment.</summary>
    public BattleSide SideOf(BattleCharacter model) =>
        model == playerCharacter || model.character is { } shown && playerParty.Contains(shown) ? playerSide : enemySide;
    public BattleSide SideOf(Character character) => playerParty.Contains(character) ? playerSide : enemySide;

    protected override void OnCreated()
    {
        _instance.Value = this;
        pauseButton ??= SceneObject.FindComponent<PauseButton>()!;
        foreach (Component later in new Component[]
        {
            defeatScreen, victoryScreen, pauseScreen, playerPortraitSwitcherTimer, enemyPortraitSwitcherTimer, batteryGUI,
        })
            later.Object.SetActive(false);
        PauseManager.instance?.isEnabled = true;
        PauseManager.instance?.Resume();
        World.Current.Quitting += HandleQuitting;
    }

    protected override void OnEnabled()
    {
        foreach (ActionMeter meter in new[] { playerActionMeter, enemyActionMeter })
        {
            meter.AbilityUsed += HandleAbilityUsed;
            meter.AbilityFinished += HandleAbilityFinished;
        }
        foreach (AbilityButton button in playerActionMeter.abilityButtons) button.LongPressed += HandleLongPressed;
        playerPortraits.CharacterChanged += HandlePlayerCharacterChanged;
        enemyPortraits.CharacterChanged += HandleEnemyCharacterChanged;
        playerAccessoryButton.LongPressed += HandleAccessoryLongPressed;
        playerPortraits.SelectModeEntered += HandleCharacterSelectModeEntered;
        playerPortraits.SelectModeExited += HandleCharacterSelectModeExited;
        batteryGUI.BatteryModeEntered += HandleBatteryModeEntered;
        batteryGUI.BatteryModeExited += HandleBatteryModeExited;
        PauseManager.instance?.Paused += HandlePaused;
    }

    protected override void OnStart() => StartRoutine(SetUp());

    protected override void OnStep() => DoWhatIsAgreed();

    protected override void OnDisabled()
    {
        foreach (ActionMeter meter in new[] { playerActionMeter, enemyActionMeter })
        {
            meter.AbilityUsed -= HandleAbilityUsed;
            meter.AbilityFinished -= HandleAbilityFinished;
        }
        foreach (AbilityButton button in playerActionMeter.abilityButtons) button.LongPressed -= HandleLongPressed;
        playerPortraits.CharacterChanged -= HandlePlayerCharacterChanged;
        enemyPortraits.CharacterChanged -= HandleEnemyCharacterChanged;
        playerAccessoryButton.LongPressed -= HandleAccessoryLongPressed;
        playerPortraits.SelectModeEntered -= HandleCharacterSelectModeEntered;
        playerPortraits.SelectModeExited -= HandleCharacterSelectModeExited;
        batteryGUI.BatteryModeEntered -= HandleBatteryModeEntered;
        batteryGUI.BatteryModeExited -= HandleBatteryModeExited;
        PauseManager.instance?.Paused -= HandlePaused;
        pauseScreen.HomeClicked -= HandleOnHomeClicked;
        StopTheme();
        WXAudioManager.instance?.isDucked = false;
    }

    protected override void OnDestroyed()
    {
        StopListeningToNetwork();
        ChallengeModeManager.EndChallenge();
        World.Current.Quitting -= HandleQuitting;
    }
}
