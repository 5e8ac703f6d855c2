namespace Figwick.Save;

/// <summary>
/// A figure at rest. It holds what the player chose; what follows from that is worked out again when the figure is made.
/// Fields are saved in this order, under these names.
/// </summary>
public sealed class CharacterData : IVersionedRecord
{
    public int uid;
    public int level = 1;
    public int xp;
    public int shinyPoints;
    public int shinyRank;
    public int repaintColorID;
    // Base stats that replace the worked-out ones; -1 for none.
    public int hitPoints = -1;
    public int attack = -1;
    public int speed = -1;
    public int luck = -1;
    public int dodge = -1;
    public bool isViewed;
    public bool isFavorite;
    [NameOf(Named.Ability)] public List<int> abilityUIDs = [];
    /// <summary>The kind of figure.</summary>
    [NameOf(Named.Figure)] public int characterUID = -1;
    /// <summary>The level whose reward was chosen last.</summary>
    public int lastRewardLevel = 1;
    public List<int> selectedRewards = [];
    public List<int> earnedRewards = [];
    public List<int> repaintColorsUnlocked = [];
    public int hitPointsTier;
    public int attackTier;
    public int speedTier;
    public int luckTier;
    public int dodgeTier;
    public bool modChipUnlocked;
    [NameOf(Named.Chip)] public int modChipUID = -1;

    public void HandleSerializationVersioning()
    {
        hitPoints = attack = speed = luck = dodge = -1;
        lastRewardLevel = 1;
        selectedRewards = [];
        repaintColorsUnlocked = [];
        modChipUID = -1;
    }
}
