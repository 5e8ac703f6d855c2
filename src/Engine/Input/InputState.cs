namespace Figwick.Engine;

sealed class InputState(World world)
{
    internal World World => world;
    internal void Advance() { }
}
