namespace Figwick.Engine;

sealed class ItemDispatcher(World world)
{
    internal World World => world;
    internal void Dispatch() { }
}
