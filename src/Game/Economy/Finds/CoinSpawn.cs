namespace Figwick.Economy;

/// <summary>Lays a row of coins along its object's forward direction. Those that the hero has picked up are back the next day.</summary>
public sealed class CoinSpawn : DaylightFind
{
    const int ShortGuidLength = 6;

    /// <summary>Saves know the row by the first six characters, so no other row may begin with them.</summary>
    [Needed] public string guid = "";
    public CurrencyType currencyType;
    public int amount = 1;
    public float spacing = 0.2f;
    /// <summary>The chance, from 0 to 1, that it appears when day or night begins.</summary>
    public float spawnChance = 1;
    public TimeOfDay timeOfDay;
    /// <summary>Its coins never come back.</summary>
    public bool onlyOnce;

    public List<CityCoin> coins { get; } = [];

    public string shortGUID() => guid[..Math.Min(guid.Length, ShortGuidLength)];

    public bool HasPickedUpCoinForDay(int coinNumber) => SaveUtility.GetInt(CoinKey(coinNumber)) == 1;
    public void CoinPickedUp(int coinNumber) => SaveUtility.SetInt(CoinKey(coinNumber), 1);

    public void CheckShouldSpawn()
    {
        if (CoreGameTutorial.instance?.CheckShouldAllowCoinSpawn() == false || !IsTimeFor(timeOfDay)) HideCoins();
        else if (spawnChance >= 1 || spawnChance > 0 && Random.Value < spawnChance) SpawnCoins();
    }

    protected override void Decide() => CheckShouldSpawn();

    void SpawnCoins()
    {
        ClearSavedPickedUpCoins();
        while (coins.Count < amount) coins.Add(MakeCoin(coins.Count));
        foreach (CityCoin coin in coins) coin.Object.SetActive(!HasPickedUpCoinForDay(coin.coinNumber));
    }

    void HideCoins()
    {
        foreach (CityCoin coin in coins) coin.Object.SetActive(false);
    }

    void ClearSavedPickedUpCoins()
    {
        string dayKey = $"{shortGUID()}_DAY";
        int today = Communicator.instance!.currentDay;
        if (onlyOnce || SaveUtility.GetInt(dayKey) >= today) return;
        SaveUtility.SetInt(dayKey, today);
        for (int n = 0; n < amount; n++) SaveUtility.DeleteKey(CoinKey(n));
    }

    CityCoin MakeCoin(int number)
    {
        string path = currencyType == CurrencyType.RainbowCoins ? "Prefabs/GUI/CityRainbowCoin" : "Prefabs/GUI/CityCoin";
        var coin = ObjectPool.GetObjectFromResource<CityCoin>(path, Object.Position + Object.Forward * spacing * number)!;
        coin.coinSpawner = this;
        coin.coinNumber = number;
        coin.Object.SetParent(Object);
        coin.Object.LocalRotation = Quaternion.Identity;
        return coin;
    }

    string CoinKey(int coinNumber) => $"{shortGUID()}_COIN_{coinNumber}";
}
