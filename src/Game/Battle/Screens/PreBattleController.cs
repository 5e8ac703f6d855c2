using System.Diagnostics.CodeAnalysis;

namespace Figwick.Battle;

/// <summary>
/// Prepares a battle: shows who fights whom, and lets the player choose a team. Whoever starts a battle sets
/// <see cref="battleDefinition"/> and loads the scene "PreBattle". Intro, hand-over and what other players add have a file each.
/// </summary>
public sealed partial class PreBattleController : SceneController
{
    static readonly Living<PreBattleController> _instance = new();
    static readonly WorldValue<BattleDefinition?> _battleDefinition = new();

    /// <summary>None outside its scene.</summary>
    public static PreBattleController? Instance => _instance.Value;
    /// <summary>The battle takes it over when its scene loads.</summary>
    public static BattleDefinition? battleDefinition { get => _battleDefinition.Value; set => _battleDefinition.Value = value; }

    /// <summary>The player can choose.</summary>
    public bool hasFinishedIntro { get; private set; }

    /// <summary>Shows the console, into which the camera dives at the end.</summary>
    public Camera mainCamera;
    public SpriteRenderer backgroundTint;
    public SpriteRenderer whiteCover;
    public AudioSource preBattleMusic;
    public VersusScreen versusScreen;
    public TeamSelectScreen teamSelectScreen;
    public HandheldConsole handheldConsole;
    public PreBattleParty preBattleParty;
    public InterfaceItem exitButton;
    public AccessorySelectorBar? accessorySelectorBar;
    public ChallengeModePreBattle? challengeModePreBattle;
    // For a scene that is started by itself.
    public CharacterName enemyCharacterName;
    public List<CharacterData> enemyCharacters = [];

    // Only in the versus mode's scene.
    [AllowNull] public SpriteRenderer enemyNameIcon;
    [AllowNull] public Label enemyNameTextMesh;
    [AllowNull] public SpriteRenderer enemySkillRatingIcon;
    [AllowNull] public Label enemySkillRatingTextMesh;

    /// <summary>The player turns back.</summary>
    [NotContent]
    public bool exiting { get; set; }
    /// <summary>The player leaves for the battle, or for where they came from: there is nothing to choose any more.</summary>
    public override bool isLeaving => exiting || _isGoing;
    public override bool showsRequests => battleDefinition is { IsMVKBattle: false };
    public override bool canBeLeft => battleDefinition is { type: BattleType.Normal or BattleType.Tournament };

    protected override void OnCreated()
    {
        _instance.Value = this;
        exitButton.Object.SetActive(false);
        teamSelectScreen.otherPlayerReadyText?.Object.SetActive(false);
        versusScreen.Object.SetActive(true);
    }

    protected override void OnEnabled()
    {
        Pointer.AllowsManyTouches = false;
        exitButton.Clicked += HandleExitClicked;
    }

    protected override void OnStart() => StartRoutine(PlayIntro());

    protected override void OnStep() => ShowCountdown();

    protected override void OnDisabled()
    {
        Pointer.AllowsManyTouches = true;
        exitButton.Clicked -= HandleExitClicked;
    }

    protected override void OnDestroyed() => StopListeningToOpponent();

    void HandleExitClicked(InterfaceItem _) => HandleExitClick();

    public void HandleExitClick()
    {
        if (isLeaving) return;
        Log.Info("Exit Clicked");
        if (battleDefinition is not { type: BattleType.Tournament }) Leave();
        else if (!AwaitsAnswer.Any) StartRoutine(ShowWarningDialog());
    }

    void Leave()
    {
        BattleDefinition? battle = battleDefinition;
        PutAway();
        if (battle is { IsMVKBattle: true }) PV2NetChat.Instance?.UpdateUserStatus(PV2NetChat.Online);
        LoadingScreenCover.LoadScene(BattleDefinition.WayBackFrom(battle));
    }

    IEnumerator<Wait> ShowWarningDialog()
    {
        PopupDialog dialog = PopupDialog.Show(Texts.Get("TOURNYEXITWARNING"), Layer.UI2);
        yield return Wait.ForInactive(dialog.Object);
        if (dialog.isConfirmed) Leave();
        ObjectPool.PoolObject(dialog.Object);
    }

    protected override void PutAway()
    {
        exiting = true;
        StopAllRoutines();
        BattleDefinition.CallOff();
    }
}
