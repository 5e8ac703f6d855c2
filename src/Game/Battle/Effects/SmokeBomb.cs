namespace Figwick.Battle;

/// <summary>The cloud of a <see cref="Smokescreen"/>.</summary>
public sealed class SmokeBomb : Component
{
    /// <summary>Its duration is the time that the cloud gets to drift away.</summary>
    public ParticleSystem pSystem;

    /// <summary>What lies before the figure must lie before a mirrored one too.</summary>
    public void InitWithCharacter(BattleCharacter battleCharacter) =>
        Object.LocalScale = new(1, 1, MathF.CopySign(1, battleCharacter.Object.LocalScale.Z));

    public void TurnOff()
    {
        pSystem.Emits = false;
        ObjectPool.PoolObject(Object, delay: pSystem.Duration);
    }

    protected override void OnEnabled() => pSystem.Emits = true;
}
