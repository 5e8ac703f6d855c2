namespace Figwick.Figures;

/// <summary>
/// One figure: the player's own, an opponent's, or one sent by another player. Its stats, levels, abilities and life in battle
/// each have a file of their own.
/// </summary>
public sealed partial class Character
{
    /// <summary>Its own number, not its kind's.</summary>
    public int uid { get; set; }
    public CharacterDefinition characterDefinition { get; private set; }
    public LevelTable levelTable { get; private set; }

    public bool isFavorite { get; set => Change(ref field, value); }
    /// <summary>Until then it counts as new.</summary>
    public bool isViewed { get; set => Change(ref field, value); }

    /// <summary>0 for the kind's own colours.</summary>
    public int repaintColorID { get; set => Change(ref field, value); }
    public List<int> repaintColorsUnlocked { get; private set; } = [];

    /// <summary>From 0 to 3. Each rank makes one more ability shiny.</summary>
    public int shinyRank
    {
        get;
        set
        {
            field = value;
            OnUpdated();
        }
    }

    public int shinyPoints
    {
        get;
        set
        {
            field = value;
            OnUpdated();
        }
    }

    public ModChipDefinition? modChip { get; private set; }
    public CharacterModChipSlot modChipSlot { get; }

    public Character(int uid)
    {
        this.uid = uid;
        modChipSlot = new(this);
    }

    /// <summary>A figure at rest wakes up again.</summary>
    public Character(CharacterData data) : this(0) => throw new NotSupportedException("comes with the figures");

    /// <summary>A new figure, as it leaves its box.</summary>
    public Character(int uid, CharacterDefinition definition) : this(uid) => throw new NotSupportedException("comes with the figures");

    /// <summary>A figure that the other player sent.</summary>
    public Character(int uid, PV2NetFigureData figureData) : this(uid) => throw new NotSupportedException("comes with the figures");

    /// <summary>An opponent's figure, as authored.</summary>
    public Character(int uid, TournamentRoundFigureData figureData) : this(uid) =>
        throw new NotSupportedException("comes with the figures");

    public void Init(CharacterData data) => throw new NotSupportedException("comes with the figures");

    /// <summary>What a save keeps of it.</summary>
    public CharacterData GetCharacterData() => throw new NotSupportedException("comes with the figures");

    /// <summary>Only once a level's reward has unlocked chips.</summary>
    public void EquipModChip(ModChipDefinition? modChipDef) => throw new NotSupportedException("comes with the figures");

    public void SetRepaintColorID(int id) => repaintColorID = id;

    void Change<T>(ref T held, T value)
    {
        if (EqualityComparer<T>.Default.Equals(held, value)) return;
        held = value;
        OnUpdated();
    }
}
