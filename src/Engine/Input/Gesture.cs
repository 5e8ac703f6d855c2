namespace Figwick.Engine;

/// <summary>Makes a meaning of what the pointer does anywhere in the picture, whatever lies below it.</summary>
public abstract class Gesture : Component
{
    /// <summary>Inches. A press that has strayed further is a drag, and no tap any more.</summary>
    const float DragDistance = 0.1f;

    internal static bool AreApart(Vector2 a, Vector2 b) => Vector2.Distance(a, b) > DragDistance * Screen.Density;
}
