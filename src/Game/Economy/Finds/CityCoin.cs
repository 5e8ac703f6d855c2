namespace Figwick.Economy;

/// <summary>A coin of a row in the street. Those of battles are <see cref="CoinPickup"/>s.</summary>
public sealed class CityCoin : CityPickup
{
    public CurrencyType currencyType;

    [NotContent]
    public CoinSpawn coinSpawner { get; set; }
    /// <summary>Its place in the row.</summary>
    [NotContent]
    public int coinNumber { get; set; }

    protected override void OnStart() => Object.GetComponentBelow<TransformLink>()!.LinkTo = CityController.instance!.cameraHolder;

    protected override void PlayerCollected()
    {
        bool isCoin = currencyType == CurrencyType.Coins;
        WXAudioManager.PlaySound(isCoin ? "Audio/SFX/sfx_battle_tofu_coincollect" : "Audio/SFX/sfx_collect_rainbowcoin");
        FoundMoney.Give(currencyType, isCoin ? CoinPickup.Worth : 1, pieces: 1, Object.Position);
        coinSpawner.CoinPickedUp(coinNumber);
        Object.SetActive(false);
    }
}
