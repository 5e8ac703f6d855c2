using Figwick.Core;

namespace Figwick.Game.Tests.Core;

public sealed class ParticleAttractorTests : IDisposable
{
    readonly GameDriver _game = new();
    readonly ParticleAttractor _purse = new SceneObject("Purse").AddComponent<ParticleAttractor>();

    public void Dispose() => _game.Dispose();

    static ParticleSystem AddCoins(int count, Vector3 at)
    {
        var coins = new SceneObject("Coins") { LocalPosition = at, LocalScale = new(2) };
        coins.SetActive(false);
        ParticleSystem system = coins.AddComponent<ParticleSystem>();
        system.Burst = count;
        system.Sprites.Add(Sprite.Find("gui/coin")!);
        coins.SetActive(true);
        return system;
    }

    [Fact]
    public void Each_coin_counts_once_and_then_the_purse_is_free()
    {
        int coins = 0, ends = 0;
        _purse.ParticleDestroyed += () => coins++;
        _purse.AllParticlesDestroyed += () => ends++;
        for (int burst = 1; burst <= 2; burst++)
        {
            ParticleSystem system = AddCoins(5, new(10, 0, 0));
            _purse.AttractParticleSystem(system);
            _purse.AttractParticleSystem(system);
            Assert.Equal(1, _purse.numParticleSystems);
            _game.RunUntil(() => _purse.numParticleSystems == 0, atMost: 0.5f);
            Assert.Equal(5 * burst, coins);
            Assert.InRange(_purse.lifetime, 0.01f, 0.2f);
        }
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_purse_does_not_wait_for_coins_that_were_taken_away()
    {
        ParticleSystem system = AddCoins(5, new(10, 0, 0));
        _purse.AttractParticleSystem(system);
        system.Object.Destroy();
        _game.Step(2);
        Assert.Equal(0, _purse.numParticleSystems);
    }
}
