namespace Figwick.Core;

public static class VYGColors
{
    /// <summary>For the level of a figure that can rise no further.</summary>
    public static readonly Color MAX_LEVEL_TEXT_COLOR = new(1, 228 / 255f, 72 / 255f);
}
