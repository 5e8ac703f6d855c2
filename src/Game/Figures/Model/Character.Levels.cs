namespace Figwick.Figures;

public sealed partial class Character
{
    public int level { get; set; }
    /// <summary>Counted from the very start.</summary>
    public int xp { get; set; }

    /// <summary>The level whose reward was chosen last.</summary>
    public int lastRewardLevel { get; private set; } = 1;
    public List<int> selectedRewards { get; private set; } = [];

    // How many upgrades of each stat it has taken.
    public int hitPointsTier { get; private set; }
    public int attackTier { get; private set; }
    public int speedTier { get; private set; }
    public int luckTier { get; private set; }
    public int dodgeTier { get; private set; }

    public bool modChipUnlocked { get; private set; }
    public bool abilityCustomizationUnlocked { get; private set; }

    public bool isMaxLevel => throw new NotSupportedException("comes with the levels");
    public LevelData currentLevelData => throw new NotSupportedException("comes with the levels");
    /// <summary>From 0 to 1.</summary>
    public float currentLevelProgress => throw new NotSupportedException("comes with the levels");

    public void AddXP(int amount) => throw new NotSupportedException("comes with the levels");

    /// <summary>The player's choice, for good.</summary>
    public void SelectReward(LevelUpReward reward) => throw new NotSupportedException("comes with the levels");
}
