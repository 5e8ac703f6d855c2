namespace Figwick.Engine;

/// <summary>Moves all particles on, after the animators that carry their systems about.</summary>
sealed class ParticleRunner(World world)
{
    readonly LiveList<ParticleSystem> _systems = world.NewList<ParticleSystem>();

    internal void Add(ParticleSystem system) => _systems.Add(system);

    internal void Step()
    {
        float seconds = world.Clock.Delta;
        int count = _systems.Count;
        for (int i = 0; i < count; i++)
            if (_systems[i].IsActiveAndEnabled) _systems[i].Step(seconds, world.OwnDice);
    }
}
