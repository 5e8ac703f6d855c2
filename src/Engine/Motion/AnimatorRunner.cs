namespace Figwick.Engine;

sealed class AnimatorRunner(World world)
{
    internal World World => world;
    internal void Step() { }
}
