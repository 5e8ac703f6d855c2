namespace Figwick.Battle;

public sealed class BattleController : Component
{
    static readonly WorldValue<BattleController?> _instance = new();
    static readonly WorldValue<BattleDefinition?> _battleDefinition = new();

    /// <summary>None outside the battle's scene.</summary>
    public static BattleController? instance => _instance.Value;
    /// <summary>Set before the scene loads; forgotten after a victory, kept after a defeat.</summary>
    public static BattleDefinition? battleDefinition { get => _battleDefinition.Value; set => _battleDefinition.Value = value; }

    public event Action? BattleIntroStarted;
    public event Action<Character>? CharacterSwappedIn;
    public event Action<Character>? CharacterSwappedOut;
    public event Action? WaitingEnded;

    public ActionMeter playerActionMeter;
    public ActionMeter enemyActionMeter;
    public PortraitSwitcher playerPortraits;
    public PortraitSwitcher enemyPortraits;
    public AccessoryBattleButton playerAccessoryButton;
    public AccessoryBattleButton enemyAccessoryButton;
    public float goTapBonusMultiplier = 1;

    public BattleCharacter playerCharacter { get; private set; }
    public BattleCharacter enemyCharacter { get; private set; }
    public List<Character> playerParty { get; } = [];
    public List<Character> enemyParty { get; } = [];

    /// <summary>Both meters stand still while an ability, an accessory or a swap plays.</summary>
    public bool waiting { get; private set; }
    public bool isEnemyPartyDead => enemyParty.TrueForAll(character => character.isDead);

    /// <summary>How often a figure has entered this battle.</summary>
    public int GetSwapInCount(Character character) => throw new NotSupportedException("comes with the battle");

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnDestroyed()
    {
        if (instance == this) _instance.Value = null;
    }
}
