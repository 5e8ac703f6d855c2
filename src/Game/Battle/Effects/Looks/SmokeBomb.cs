namespace Figwick.Battle;

/// <summary>The cloud of a <see cref="Smokescreen"/>.</summary>
public sealed class SmokeBomb : Component
{
    /// <summary>Its duration is the time that the cloud gets to drift away.</summary>
    public ParticleSystem pSystem;

    public void TurnOff()
    {
        pSystem.Emits = false;
        ObjectPool.PoolObject(Object, delay: pSystem.Duration);
    }

    protected override void OnEnabled() => pSystem.Emits = true;
}
