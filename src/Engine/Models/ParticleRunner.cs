namespace Figwick.Engine;

sealed class ParticleRunner(World world)
{
    internal World World => world;
    internal void Step() { }
}
