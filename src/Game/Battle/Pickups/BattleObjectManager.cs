namespace Figwick.Battle;

/// <summary>Drops coins, tofu and batteries in the course of a battle.</summary>
public sealed class BattleObjectManager : Component
{
    static readonly Living<BattleObjectManager> _instance = new();

    public static BattleObjectManager instance =>
        _instance.Value ??= new SceneObject("BattleObjectManager").AddComponent<BattleObjectManager>();

    /// <summary>A hit has dropped one.</summary>
    public event Action? SpawnedTofu { add { } remove { } }

    // Added to the chances of each hit.
    public float spawnChanceCoinBonus { get; set; }
    public float spawnChanceTofuBonus { get; set; }

    /// <param name="worldPoint">As the interface's camera sees the figure that was hit.</param>
    public void CheckForItemSpawns(Vector3 worldPoint, bool allowTofu) { }

    public void SpawnTofuAt(Vector3 position, bool isPlayerTofu) { }
    public void SpawnBatteryAt(Vector3 position, bool isPlayerBattery) { }
    public T? SpawnPickupAt<T>(string path, Vector3 position, bool isPlayerPickup) where T : BattlePickup => null;

    /// <summary>The components of that class on everything that lies about.</summary>
    public List<T> GetAllObjects<T>() where T : Component => [];
}
