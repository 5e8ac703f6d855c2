namespace Figwick.Battle;

public sealed class BattleController : Component
{
    static readonly WorldValue<BattleController?> _instance = new();
    static readonly WorldValue<BattleDefinition?> _battleDefinition = new();

    readonly Dictionary<Character, int> _swapInCounts = [];

    /// <summary>None outside the battle's scene.</summary>
    public static BattleController? instance => _instance.Value;
    /// <summary>Set before the scene loads; forgotten after a victory, kept after a defeat.</summary>
    public static BattleDefinition? battleDefinition { get => _battleDefinition.Value; set => _battleDefinition.Value = value; }

    public event Action? BattleIntroStarted;
    public event Action<Character>? CharacterSwappedIn;
    public event Action<Character>? CharacterSwappedOut;
    public event Action? WaitingStarted;
    public event Action? WaitingEnded;

    public ActionMeter playerActionMeter;
    public ActionMeter enemyActionMeter;
    public PortraitSwitcher playerPortraits;
    public PortraitSwitcher enemyPortraits;
    public AccessoryBattleButton playerAccessoryButton;
    public AccessoryBattleButton enemyAccessoryButton;
    public WalletGUI walletGUI;
    public float goTapBonusMultiplier = 1;

    [NotContent]
    public BattleCharacter playerCharacter { get; set; }
    [NotContent]
    public BattleCharacter enemyCharacter { get; set; }
    public List<Character> playerParty { get; } = [];
    public List<Character> enemyParty { get; } = [];

    /// <summary>Both meters stand still while an ability, an accessory or a swap plays.</summary>
    public bool waiting { get; private set; }
    public bool isEnemyPartyDead => enemyParty.TrueForAll(character => character.isDead);

    /// <summary>However many asked for the waiting, one call ends it.</summary>
    public void ForceStartWaiting(bool useDisabledVisuals)
    {
        if (waiting) return;
        waiting = true;
        WaitingStarted?.Invoke();
    }

    public void ForceEndWaiting()
    {
        if (!waiting) return;
        waiting = false;
        WaitingEnded?.Invoke();
    }

    /// <summary>How often a figure has entered this battle.</summary>
    public int GetSwapInCount(Character character) => _swapInCounts.GetValueOrDefault(character);

    public void OnBattleIntroStarted() => BattleIntroStarted?.Invoke();

    public void OnCharacterSwappedIn(Character character)
    {
        _swapInCounts[character] = GetSwapInCount(character) + 1;
        CharacterSwappedIn?.Invoke(character);
    }

    public void OnCharacterSwappedOut(Character character) => CharacterSwappedOut?.Invoke(character);

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnDestroyed()
    {
        if (instance == this) _instance.Value = null;
    }
}
