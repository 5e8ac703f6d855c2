namespace Figwick.Battle;

/// <summary>Coins that spring up and fly to whoever has won them. Only the player's purse counts them.</summary>
public static class CoinBurst
{
    /// <param name="place">As the interface's camera sees it.</param>
    public static IEnumerator<Wait> Play(BattleController battle, int count, Vector3 place, bool toPlayer)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_results_coinsadd", 0.1f);
        var coins = ObjectPool.GetObjectFromResource<ParticleSystem>("Prefabs/GUI/VictoryCoin_Particle System", isActive: false)!;
        coins.Burst = count;
        coins.Object.Position = place with { Z = -300 };
        coins.Object.SetActive(true);
        yield return battle.StartRoutine(
            toPlayer ? FlyToWallet(coins, count, battle.walletGUI) : FlyToEnemy(coins, battle.enemyPortraits));
        ObjectPool.PoolObject(coins.Object);
    }

    static IEnumerator<Wait> FlyToWallet(ParticleSystem coins, int count, WalletGUI wallet)
    {
        Log.Info("Create Coin Explosion going to player");
        // There may be more coins than can be seen.
        int worth = Math.Max(1, count / coins.MostParticles);
        int leftover = count > coins.MostParticles ? count % coins.MostParticles : 0;
        ParticleAttractor attractor = wallet.particleAttractor;
        attractor.ParticleDestroyedParticleSystem += HandleOnParticleDestroyed;
        attractor.AttractParticleSystem(coins);
        yield return Wait.Until(() => attractor.numParticleSystems == 0);
        attractor.ParticleDestroyedParticleSystem -= HandleOnParticleDestroyed;

        // Other coins may be on their way to the same purse.
        void HandleOnParticleDestroyed(ParticleSystem system)
        {
            if (system == coins) wallet.AddToWallet(leftover-- > 0 ? worth + 1 : worth);
        }
    }

    static IEnumerator<Wait> FlyToEnemy(ParticleSystem coins, PortraitSwitcher portraits)
    {
        Log.Info("Create Coin Explosion going to enemy");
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
