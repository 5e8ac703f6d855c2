namespace Figwick.Battle;

/// <summary>Drops coins, tofu and batteries in the course of a battle.</summary>
public sealed class BattleObjectManager : Component
{
    static readonly WorldValue<BattleObjectManager?> _instance = new();

    public static BattleObjectManager instance =>
        _instance.Value ? _instance.Value : _instance.Value = new SceneObject("BattleObjectManager").AddComponent<BattleObjectManager>();

    // Added to the chances of each hit.
    public float spawnChanceCoinBonus { get; set; }
    public float spawnChanceTofuBonus { get; set; }
}
