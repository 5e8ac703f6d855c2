namespace Figwick.Core;

/// <param name="start">In pixels, like the end.</param>
/// <param name="direction">Of the last moments of the drag; its length is 1.</param>
/// <param name="worldStart">On the ground, like the end.</param>
/// <param name="worldDirection">The direction as a camera that is tilted sideways sees it.</param>
/// <param name="magnitude">Pixels that the last moments spanned.</param>
/// <param name="length">Inches that the last moments spanned.</param>
public readonly record struct SwipeResult(
    Vector3 start, Vector3 end, Vector3 direction, Vector3 worldStart, Vector3 worldEnd, Vector3 worldDirection,
    float magnitude, float length)
{
    public Vector2 start2D => new(start.X, start.Y);
    public Vector2 end2D => new(end.X, end.Y);
    public Vector2 direction2D => new(direction.X, direction.Y);
    public Vector2 worldStart2D => new(worldStart.X, worldStart.Y);
    public Vector2 worldEnd2D => new(worldEnd.X, worldEnd.Y);
    public Vector2 worldDirection2D => new(worldDirection.X, worldDirection.Y);
}
