namespace Figwick.Core;

public static class VYGColors
{
    /// <summary>For the level of a figure that can rise no further.</summary>
    public static readonly Color MAX_LEVEL_TEXT_COLOR = new(1, 228 / 255f, 72 / 255f);

    /// <summary>The tint of a control that can be locked.</summary>
    public static Color OfControl(bool isEnabled) => isEnabled ? Color.White : new(0.5f, 0.5f, 0.5f);

    /// <summary>Tints an object with all that is on it, pictures and words alike.</summary>
    public static void UpdateColorRecursivly(this SceneObject root, Color color)
    {
        foreach (ITinted part in root.GetComponentsBelow<ITinted>(inactiveToo: true)) part.Color = color;
    }
}
