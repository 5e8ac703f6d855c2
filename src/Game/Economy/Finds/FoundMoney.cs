namespace Figwick.Economy;

/// <summary>Money from the street. It is the player's at once; the coins that fly to the purse only move the number there.</summary>
static class FoundMoney
{
    const string CoinsPath = "Prefabs/GUI/VictoryCoin_Particle System", TokensPath = "Prefabs/GUI/VictoryRainbowCoin_Particle System";

    /// <param name="pieces">How many are seen to fly.</param>
    /// <param name="place">Where in the city the money lay.</param>
    internal static void Give(CurrencyType currency, int amount, int pieces, Vector3 place)
    {
        bool isCoins = currency == CurrencyType.Coins;
        if (isCoins) Player.instance.AddCurrencyNoEvent(amount);
        else Player.instance.AddRainbowCurrencyNoEvent(amount);
        if (amount < 1 || GameUI.instance is not { } ui) return;

        var flying = ObjectPool.GetObjectFromResource<ParticleSystem>(isCoins ? CoinsPath : TokensPath, isActive: false)!;
        flying.Burst = Math.Min(pieces, flying.MostParticles);
        flying.Object.Position = GUICamera.instance!.ScreenToWorldPoint(Camera.Main!.WorldToScreen(place)) with { Z = 0 };
        flying.Object.SetActive(true);
        // The city runs the flight, since what was found is gone by now, and the purse sleeps during talks.
        CityController.instance!.StartRoutine(
            isCoins ? FlyCoins(flying, amount, ui.walletGUI) : FlyTokens(flying, amount, ui.rainbowWalletGUI));
    }

    static IEnumerator<Wait> FlyCoins(ParticleSystem flying, int amount, WalletGUI wallet) =>
        // Any payment meanwhile has made the purse show the whole balance, these coins too.
        Fly(flying, amount, wallet.particleAttractor, arrived =>
            wallet.BumpAmount(Math.Min(arrived, Player.instance.currency - wallet.total)));

    static IEnumerator<Wait> FlyTokens(ParticleSystem flying, int amount, CurrencyGUI counter)
    {
        counter.Show();
        return Fly(flying, amount, counter.particleAttractor, arrived =>
        {
            counter.BumpAmount(arrived);
            counter.SetToAutoHide();
        });
    }

    static IEnumerator<Wait> Fly(ParticleSystem flying, int amount, ParticleAttractor purse, Action<int> count)
    {
        yield return CityController.instance!.StartRoutine(CoinBurst.CountIn(flying, flying.Burst, amount, purse, count));
        ObjectPool.PoolObject(flying.Object);
    }
}
