namespace Figwick.Battle;

/// <summary>What hearts and blue fire are worth.</summary>
public sealed class BonusDropSettings
{
    public int heartHealMin { get; init; }
    /// <summary>Of a figure's maximum health, from 0 to 1.</summary>
    public float heartHealPercent { get; init; }
    public List<TofuSettings.SpicyTofuTier> blueFireTiers { get; init; } = [];

    public TofuSettings.SpicyTofuTier GetBlueFireTier(int level) => TofuSettings.SpicyTofuTier.Find(blueFireTiers, level);
}
