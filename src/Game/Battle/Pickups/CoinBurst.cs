namespace Figwick.Battle;

/// <summary>Coins that spring up and fly to whoever has won them. Only the player's purse counts them.</summary>
public static class CoinBurst
{
    /// <param name="place">As the interface's camera sees it.</param>
    public static IEnumerator<Wait> Play(BattleController battle, int count, Vector3 place, bool toPlayer)
    {
        Log.Info($"Create Coin Explosion going to {(toPlayer ? "player" : "enemy")}");
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_results_coinsadd", 0.1f);
        if (toPlayer) Player.instance.AddCurrency(count);
        var coins = ObjectPool.GetObjectFromResource<ParticleSystem>("Prefabs/GUI/VictoryCoin_Particle System", isActive: false)!;
        coins.Burst = count;
        coins.Object.Position = place with { Z = -300 };
        coins.Object.SetActive(true);
        yield return battle.StartRoutine(
            toPlayer ? CountIntoWallet(coins, count, battle.walletGUI) : FlyToEnemy(coins, battle.enemyPortraits));
        ObjectPool.PoolObject(coins.Object);
    }

    /// <summary>
    /// Shows a sum that the player has got already, by coins that fly and count when they arrive. There may be more money than coins.
    /// </summary>
    public static IEnumerator<Wait> CountIntoWallet(ParticleSystem coins, int amount, WalletGUI wallet) =>
        CountIn(coins, coins.MostParticles, amount, wallet.particleAttractor, wallet.CountIn);

    /// <summary>Lets coins fly to a counter, and counts a sum there as they arrive.</summary>
    /// <param name="most">Among how many coins the amount is shared, at most.</param>
    public static IEnumerator<Wait> CountIn(ParticleSystem coins, int most, int amount, ParticleAttractor attractor, Action<int> count)
    {
        int left = amount;
        int share = Math.Max(1, amount / most), larger = amount > most ? amount % most : 0;
        attractor.ParticleDestroyedParticleSystem += Pay;
        try
        {
            attractor.AttractParticleSystem(coins);
            yield return Wait.Until(() => attractor.numParticleSystems == 0);
        }
        finally
        {
            attractor.ParticleDestroyedParticleSystem -= Pay;
        }
        // Coins that have lost their way count as well.
        if (left > 0) count(left);

        void Pay(ParticleSystem system)
        {
            // Other coins may be on their way to the same purse.
            if (system != coins) return;
            int paid = Math.Min(left, share + (larger-- > 0 ? 1 : 0));
            left -= paid;
            count(paid);
        }
    }

    static IEnumerator<Wait> FlyToEnemy(ParticleSystem coins, PortraitSwitcher portraits)
    {
        Color color = coins.Color;
        coins.Color = color with { A = 0.35f };
        var attractor = portraits.portraits[0].Object.Parent!.AddComponent<ParticleAttractor>();
        attractor.startSpeed = 10;
        attractor.acceleration = 1.05f;
        attractor.delay = 0.1f;
        yield return Wait.Frame;
        attractor.AttractParticleSystem(coins);
        yield return Wait.Until(() => attractor.numParticleSystems == 0);
        coins.Color = color;
        attractor.Destroy();
    }
}
