namespace Figwick.Engine;

sealed class TweenRunner(World world)
{
    internal World World => world;
    internal void Step() { }
    internal void LateStep() { }
}
