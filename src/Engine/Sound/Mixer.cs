namespace Figwick.Engine;

sealed class Mixer(World world) : IDisposable
{
    internal World World => world;
    internal void Step() { }
    public void Dispose() { }
}
