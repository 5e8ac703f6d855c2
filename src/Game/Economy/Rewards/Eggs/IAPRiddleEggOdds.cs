namespace Figwick.Economy;

/// <summary>The table of one colour of egg.</summary>
public sealed class IAPRiddleEggOdds
{
    public RewardEntry[] rewardEntries { get; init; } = [];

    public List<RewardEntry> GetGuaranteedRewardEntries() => [.. rewardEntries.Where(entry => entry.isGuaranteed)];
    public List<RewardEntry> GetNonGuaranteedRewardEntries() => [.. rewardEntries.Where(entry => !entry.isGuaranteed)];

    public sealed class RewardEntry
    {
        public bool isActive = true;
        /// <summary>Of a figure only the type is read, of a repaint also whether it must be rare.</summary>
        public PlayerReward reward = new();
        /// <summary>It is in every egg.</summary>
        public bool isGuaranteed;
        /// <summary>Its share in the draws that fill the egg up.</summary>
        public int weight;
        public FigureWeight[] figureWeights = [];
    }

    public sealed class FigureWeight
    {
        public CharacterRarity rarity;
        public int weight;
    }
}
