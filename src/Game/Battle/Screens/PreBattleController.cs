namespace Figwick.Battle;

/// <summary>
/// Prepares a battle: shows who fights whom, and lets the player choose a team. Whoever starts a battle sets
/// <see cref="battleDefinition"/> and loads the scene "PreBattle".
/// </summary>
public sealed partial class PreBattleController : Component
{
    static readonly WorldValue<PreBattleController?> _instance = new();
    static readonly WorldValue<BattleDefinition?> _battleDefinition = new();

    /// <summary>None outside its scene.</summary>
    public static PreBattleController? Instance => _instance.Value;
    /// <summary>The battle takes it over when its scene loads.</summary>
    public static BattleDefinition? battleDefinition { get => _battleDefinition.Value; set => _battleDefinition.Value = value; }

    /// <summary>The player can choose from now on.</summary>
    public event Action? FinishedIntro;

    /// <summary>The scene is being left.</summary>
    [NotContent]
    public bool exiting { get; set; }

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnDestroyed()
    {
        if (Instance == this) _instance.Value = null;
    }
}
