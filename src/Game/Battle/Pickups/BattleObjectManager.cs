namespace Figwick.Battle;

/// <summary>Drops coins, tofu, batteries, hearts and fire into a battle, and knows what lies about.</summary>
public sealed class BattleObjectManager : Component
{
    public const string HeartPath = "Prefabs/GUI/Pickups/HeartPickup";
    public const string FirePath = "Prefabs/GUI/Pickups/FirePickup";
    const string TofuPath = "Prefabs/GUI/Pickups/TofuPickup";
    const string CoinPath = "Prefabs/GUI/Pickups/CoinPickup";
    const string BatteryPath = "Prefabs/GUI/Pickups/BatteryPickup";

    const int MostCoins = 4, FailuresUntilPity = 3;
    /// <summary>Before bars and portraits, behind whatever darkens the battle. Coins lie behind what is worth more.</summary>
    const float Depth = -175, CoinDepth = -150;
    // What a hit drops lies in a column beside it, from the top down.
    const float ColumnX = -40, ColumnStep = 50;
    const float RowStep = 60;

    static readonly Living<BattleObjectManager> _instance = new();

    readonly List<SceneObject> _battleObjects = [];
    readonly GameSettings _settings = GameManager.instance.gameSettings;
    float _spawnChanceTofu, _spawnChanceCoin, _spawnChanceBattery;
    int _didNotSpawnBatteryCount;

    public static BattleObjectManager instance =>
        _instance.Value ??= new SceneObject("BattleObjectManager").AddComponent<BattleObjectManager>();

    // The dice have granted a drop, even if it came to no coin or battery at all.
    public event Action? SpawnedBattery;
    public event Action? SpawnedCoins;
    public event Action? SpawnedTofu;
    /// <summary>Only for what comes by <see cref="AddObject"/>: the tofu's bubble.</summary>
    public event Action<SceneObject>? ObjectAdded;

    /// <summary>All that lies about, the oldest first.</summary>
    public IReadOnlyList<SceneObject> battleObjects => _battleObjects;

    // For each hit, from 0 to 1.
    public float spawnChanceTofu { get => _spawnChanceTofu; set => _spawnChanceTofu = Math.Clamp(value, 0, 1); }
    public float spawnChanceCoin { get => _spawnChanceCoin; set => _spawnChanceCoin = Math.Clamp(value, 0, 1); }
    public float spawnChanceBattery { get => _spawnChanceBattery; set => _spawnChanceBattery = Math.Clamp(value, 0, 1); }
    // Added to the chances above.
    public float spawnChanceCoinBonus { get; set; }
    public float spawnChanceTofuBonus { get; set; }

    public void ResetSpawnChances()
    {
        _spawnChanceTofu = _settings.defaultTofuDropChance;
        _spawnChanceCoin = _settings.defaultCoinDropChance;
        _spawnChanceBattery = _settings.defaultBatteryDropChance;
    }

    /// <summary>Rolls what one hit shakes loose for the player.</summary>
    /// <param name="worldPoint">As the interface's camera sees the figure that was hit.</param>
    public void CheckForItemSpawns(Vector3 worldPoint, bool allowTofu)
    {
        // The dice roll for all three, whatever is allowed, so that what follows doesn't hang on it.
        bool dropsTofu = Random.Value < spawnChanceTofu + spawnChanceTofuBonus && allowTofu;
        bool dropsCoins = Random.Value < spawnChanceCoin + spawnChanceCoinBonus;
        bool dropsBatteries = Random.Value < spawnChanceBattery;
        if (!dropsBatteries) _didNotSpawnBatteryCount++;
        if (!dropsBatteries && _didNotSpawnBatteryCount >= FailuresUntilPity)
        {
            dropsBatteries = true;
            _didNotSpawnBatteryCount = 0;
        }

        Vector3 top = worldPoint + new Vector3(0, ColumnStep, 0);
        int takenByTofu = dropsTofu ? 1 : 0;
        if (dropsTofu)
        {
            SpawnTofuAt(top, isPlayerTofu: true);
            SpawnedTofu?.Invoke();
        }
        if (dropsCoins)
        {
            foreach (Vector3 place in RollColumn(top, MostCoins, takenByTofu, -10, 10)) SpawnCoinAt(place);
            SpawnedCoins?.Invoke();
        }
        if (dropsBatteries)
        {
            foreach (Vector3 place in RollColumn(top, _settings.maxBatteryDrop, takenByTofu, -15, 16))
                SpawnBatteryAt(place, isPlayerBattery: true);
            SpawnedBattery?.Invoke();
        }
    }

    public void SpawnTofuAt(Vector3 position, bool isPlayerTofu) => SpawnTofuAt(position, isPlayerTofu, isPlayerTofu ? -1 : 1);

    /// <param name="direction">It drifts to the left (-1) or to the right (1).</param>
    public void SpawnTofuAt(Vector3 position, bool isPlayerTofu, int direction)
    {
        if (isPlayerTofu) Player.instance.SetTrigger("TofuSpawned");
        Take<TofuPickup>(TofuPath, position, Depth)?.Init(isPlayerTofu, direction);
    }

    public void SpawnCoinAt(Vector3 position) => Take<CoinPickup>(CoinPath, position, CoinDepth)?.Init();

    /// <returns>None for a side without an accessory.</returns>
    public BatteryPickup? SpawnBatteryAt(Vector3 position, bool isPlayerBattery)
    {
        BattleController battle = BattleController.instance!;
        if ((isPlayerBattery ? battle.playerSide : battle.enemySide).accessoryButton.isInitialized)
            return SpawnPickupAt<BatteryPickup>(BatteryPath, position, isPlayerBattery);
        Log.Info("Battle Object Manager, Tried to spawn a battery but the accessory GUI is NOT initialized.");
        return null;
    }

    /// <summary>Side by side around the middle, each a little higher or lower.</summary>
    public void SpawnBatteryRow(Vector3 middle, int count, bool isPlayerBattery)
    {
        for (int i = 0; i < count; i++)
            SpawnBatteryAt(middle + new Vector3(RowStep * (i - (count - 1) / 2f), Random.Range(-50, 50), 0), isPlayerBattery);
    }

    /// <returns>For the caller to tell what it is worth. None when there is no such prefab.</returns>
    public T? SpawnPickupAt<T>(string path, Vector3 position, bool isPlayerPickup) where T : BattlePickup
    {
        T? pickup = Take<T>(path, position, Depth);
        pickup?.Init(isPlayerPickup);
        return pickup;
    }

    public void AddObject(SceneObject obj)
    {
        _battleObjects.Add(obj);
        ObjectAdded?.Invoke(obj);
    }

    /// <summary>It no longer lies about, and goes back to the pool.</summary>
    /// <param name="delay">Game seconds for which it is still seen.</param>
    public void RemoveObject(SceneObject obj, float delay = 0)
    {
        if (_battleObjects.Remove(obj)) ObjectPool.PoolObject(obj, delay);
    }

    /// <summary>The component of that class on the oldest thing that has one.</summary>
    public T? GetObject<T>() where T : Component => _battleObjects.Find(static one => one.GetComponent<T>())?.GetComponent<T>();

    /// <summary>The components of that class on everything that lies about, the oldest first.</summary>
    public List<T> GetAllObjects<T>() where T : Component => [.. _battleObjects.Select(one => one.GetComponent<T>()).OfType<T>()];

    public bool CanSpawnTofu() => !GetObject<TofuPickup>() && !GetObject<TofuBubble>();

    protected override void OnCreated() => ResetSpawnChances();

    /// <summary>The dice decide anew before each place whether the column goes on, which makes long columns rare.</summary>
    static IEnumerable<Vector3> RollColumn(Vector3 top, int most, int less, float left, float right)
    {
        for (int i = 0; i < Random.Range(1, most + 1) - less; i++)
            yield return top + new Vector3(ColumnX + Random.Range(left, right), -ColumnStep * i, 0);
    }

    T? Take<T>(string path, Vector3 position, float depth) where T : Component
    {
        T? taken = ObjectPool.GetObjectFromResource<T>(path, position with { Z = depth });
        if (taken) _battleObjects.Add(taken.Object);
        return taken;
    }
}
