namespace Figwick.Core;

/// <summary>Pulls particles to its object, such as coins into a wallet, and tells of each that arrives.</summary>
public sealed class ParticleAttractor : Component
{
    public event Action? ParticleDestroyed;
}
