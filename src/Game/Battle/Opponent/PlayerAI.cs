namespace Figwick.Battle;

/// <summary>
/// The computer's hand on a meter. It plays whichever side its meter belongs to, with nothing but the controls that a player
/// has, and keeps the player's fingers off them.
/// </summary>
public partial class PlayerAI : Component
{
    /// <summary>After so many abilities of the other side the computer uses one without hesitating.</summary>
    const int MostUnansweredAbilities = 5;

    /// <summary>The one who fights for the side.</summary>
    Character? _figure;
    float _timeToThought;
    int _unansweredAbilities;
    bool _mustAct;

    readonly Holders _holders = new();

    /// <summary>While it is off, it neither decides nor does its time run.</summary>
    public bool isEnabled => !_holders.Any;

    protected ActionMeter meter { get; private set; }
    protected BattleSide side { get; private set; }

    static AIConfig Config => GameManager.instance.aiConfig;

    /// <summary>Keeps it off until everybody who holds it has let go.</summary>
    public void Hold(object holder) => _holders.Add(holder);
    public void Release(object holder) => _holders.Remove(holder);

    protected override void OnCreated()
    {
        meter = GetComponent<ActionMeter>()!;
        side = BattleController.instance!.SideOf(meter);
        _timeToThought = Config.decisionInterval;
    }

    protected override void OnEnabled()
    {
        meter.AbilityUsed += HandleAbilityUsed;
        meter.CharacterChanged += HandleCharacterChanged;
        side.other.meter.AbilityUsed += HandleOtherAbilityUsed;
        HandleCharacterChanged();
        AllowTouch(false);
    }

    protected override void OnDisabled()
    {
        meter.AbilityUsed -= HandleAbilityUsed;
        meter.CharacterChanged -= HandleCharacterChanged;
        side.other.meter.AbilityUsed -= HandleOtherAbilityUsed;
        LeaveFigure();
        // Another one may have taken its place in this very frame.
        AllowTouch(!Object.GetComponentsBelow<PlayerAI>().Exists(other => other != this && other.IsActiveAndEnabled));
    }

    protected override void OnStep()
    {
        if (!isEnabled || meter.isPaused || meter.isCasting || meter.isChanneling) return;
        // Counted down first, or a thought could come while the player has stopped the game.
        _timeToThought -= BattleClock.deltaTime;
        if (_timeToThought > 0) return;
        MakeDecision();
        _timeToThought += Config.decisionInterval;
    }

    void AllowTouch(bool allowed)
    {
        foreach (AbilityButton button in meter.abilityButtons) button.boxCollider2D.Enabled = allowed;
        side.portraits.uiItem?.GetComponent<Collider>()?.Enabled = allowed;
        side.accessoryButton.touchCollider?.Enabled = allowed;
    }

    void HandleCharacterChanged()
    {
        // Another form of the same figure has abilities of its own.
        _timesInARow = 0;
        if (meter.character?.character == _figure) return;
        LeaveFigure();
        if (meter.character?.character is not { } figure) return;
        _figure = figure;
        _lastAbility = null;
        _abilitiesSinceSwap = 0;
        _abilitiesBeforeSwap = Config.minAbilitiesBeforeSwap.GetRandomValue();
        WatchDodges(figure);
    }

    void LeaveFigure()
    {
        if (_figure is not null) IgnoreDodges(_figure);
        _figure = null;
    }

    void HandleAbilityUsed(ActionMeter _, Character character, AbilityData ability) => _unansweredAbilities = 0;

    void HandleOtherAbilityUsed(ActionMeter _, Character character, AbilityData ability)
    {
        _unansweredAbilities++;
        if (_unansweredAbilities >= MostUnansweredAbilities) _mustAct = true;
    }
}
