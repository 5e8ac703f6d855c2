namespace Figwick.Engine;

sealed class TextTables(World world)
{
    internal World World => world;
}
