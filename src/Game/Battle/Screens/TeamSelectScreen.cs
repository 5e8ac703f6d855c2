using System.Diagnostics.CodeAnalysis;

namespace Figwick.Battle;

/// <summary>The frame around the choice of a team. It decides when the battle may begin.</summary>
public sealed class TeamSelectScreen : Component
{
    const int FullTeam = 3;

    public InterfaceItem goButton;
    /// <summary>Beats while the team is complete.</summary>
    public SceneObject goButtonScaleGroup;
    public Label choosePartyText;
    // The two edges of the screen, with all that hangs on them.
    public SceneObject playerBar;
    public SceneObject enemyBar;
    public PreBattleParty preBattleParty;
    public HandheldConsole handheldConsole;
    public List<EnemyPortrait> enemyPortraits = [];
    public int minFigsToGo = 1;

    // Only in the versus mode's scene.
    [AllowNull] public SceneObject readyForBattleMessage;
    public SceneObject? readyForBattleMessageAnimGroup;
    [AllowNull] public Label waitingForPlayerText;
    [AllowNull] public Label otherPlayerReadyText;
    /// <summary>Seen while there is a clock to choose against.</summary>
    [AllowNull] public SceneObject countdownTimer;
    [AllowNull] public Label countdownTimerText;

    Tween? _goTween;

    [NotContent] public Player? player { get; private set; }
    [NotContent] public BattleDefinition definition { get; private set; }

    public void Init(Player newPlayer, BattleDefinition newDefinition)
    {
        if (newPlayer == player) return;
        player?.TeamChanged -= HandleTeamChanged;
        player = newPlayer;
        definition = newDefinition;
        player.TeamChanged += HandleTeamChanged;
        preBattleParty.Init(newPlayer, newDefinition);
        HandleTeamChanged();
    }

    /// <summary>The team is as the opponent asks for.</summary>
    public bool AreBattleConditionsMet() => definition.newBattleConditions?.TrueForAll(IsMet) ?? true;

    public void EnableGoSpriteButton()
    {
        goButton.Enabled = true;
        Tint(isEnabled: true);
        if (player!.activeTeam.Count < FullTeam) StopPulse();
        else if (_goTween is not { IsRunning: true })
            _goTween = goButtonScaleGroup.ScaleTo(1.25f, 0.5f).Ease(Ease.InOutSine).Loops(thereAndBack: true);
    }

    public void DisableGoSpriteButton()
    {
        StopPulse();
        goButton.Enabled = false;
        Tint(isEnabled: false);
    }

    public void StopPulse()
    {
        _goTween?.Kill();
        _goTween = null;
        goButtonScaleGroup.LocalScale = Vector3.One;
    }

    protected override void OnCreated() => EventMessenger.Instance.AddListener<AccessoryEquippedEvent>(HandleAccessoryEquippedEvent);

    protected override void OnDestroyed()
    {
        EventMessenger.Instance.RemoveListener<AccessoryEquippedEvent>(HandleAccessoryEquippedEvent);
        player?.TeamChanged -= HandleTeamChanged;
    }

    void HandleAccessoryEquippedEvent(AccessoryEquippedEvent _) => HandleTeamChanged();

    void HandleTeamChanged()
    {
        bool canGo = AreBattleConditionsMet() && player!.activeTeam.Count >= minFigsToGo;
        bool canGrow = player!.activeTeam.Count < FullTeam && player.activeParty.Exists(preBattleParty.IsFree);
        choosePartyText.Visible = !canGo || canGrow;
        if (canGo) EnableGoSpriteButton();
        else DisableGoSpriteButton();
    }

    bool IsMet(BattleCondition condition) => condition.IsMet(player!.activeTeam, definition);

    void Tint(bool isEnabled) => goButtonScaleGroup.UpdateColorRecursivly(VYGColors.OfControl(isEnabled));
}
