namespace Figwick.Battle;

/// <summary>What the ten kinds of tofu are worth. Percentages are parts of a figure's maximum health, from 0 to 1.</summary>
public sealed class TofuSettings
{
    public int healMin { get; init; }
    public float healPercent { get; init; }
    public List<SpicyTofuTier> spicyTiers { get; init; } = [];
    public int numBatteriesToDrop { get; init; }
    public int danceSpeedBonus { get; init; }
    public float danceDuration { get; init; }
    public float bubbleDuration { get; init; }
    public string bubblePrefabPath { get; init; } = "";
    public int healOnBubbleEndAmtMin { get; init; }
    public float healOnBubbleEndPercent { get; init; }
    /// <summary>The part of the bar that freezing takes away.</summary>
    public float actionMeterFreezeBarReduction { get; init; }
    public float waffleDuration { get; init; }
    public int numOfWaffles { get; init; }
    public List<TofuDropWeight> tofuDropWeights { get; init; } = [];

    public SpicyTofuTier GetSpicyTofuTier(int level) => SpicyTofuTier.Find(spicyTiers, level);

    /// <summary>An attack bonus that holds from a level of the battle on. Lists begin with the lowest level.</summary>
    public readonly record struct SpicyTofuTier(int minLevel, int bonus)
    {
        internal static SpicyTofuTier Find(List<SpicyTofuTier> tiers, int level)
        {
            int index = tiers.FindLastIndex(tier => tier.minLevel <= level);
            return index < 0 ? new(1, 1) : tiers[index];
        }
    }

    public sealed class TofuDropWeight
    {
        public TofuType tofuType { get; init; } = TofuType.Battery;
        public int weight { get; init; } = 100;
    }
}
