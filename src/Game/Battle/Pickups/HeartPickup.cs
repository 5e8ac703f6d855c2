namespace Figwick.Battle;

public sealed class HeartPickup : BattlePickup
{
    /// <summary>Of the collector's maximum health, from 0 to 1.</summary>
    public float healPercent { get; set; }
}
