namespace Figwick.Animation;

/// <summary>
/// One layer at one frame. Lengths are pixels from the composition's upper left corner, with y downwards; degrees turn clockwise.
/// Nothing is ever blended between two frames.
/// </summary>
public sealed class LayeredFrame
{
    const float Tolerance = 0.0001f;

    /// <summary>As the document numbers it. What counts is its place in the layer's list.</summary>
    public int index;
    public Vector3 scale;
    /// <summary>The point of the picture that lies on <see cref="position"/>.</summary>
    public Vector3 pivot;
    public float rotation;
    public float opacity;
    public Vector3 position;
    /// <summary>The position with y upwards.</summary>
    public Vector3 positionScene;
    public bool isVisible;

    public bool isNothingChanged;
    public bool isScaleChanged = true;
    public bool isPivotChanged = true;
    public bool isRotationChanged = true;
    public bool isOpacityChanged = true;
    public bool isPositionChanged = true;
    public bool isVisibilityChanged = true;

    public void SetPosition(Vector3 pos)
    {
        position = pos;
        positionScene = pos with { Y = -pos.Y };
    }

    public void DecideVisibility() => isVisible = scale.X != 0 && scale.Y != 0 && opacity > 0;

    /// <summary>Without a frame before it, everything counts as changed.</summary>
    public void CompareToFrame(LayeredFrame? lastFrame)
    {
        if (lastFrame is null) return;
        isScaleChanged = !V3Equal(scale, lastFrame.scale);
        isPivotChanged = !V3Equal(pivot, lastFrame.pivot);
        isPositionChanged = !V3Equal(positionScene, lastFrame.positionScene);
        isRotationChanged = !FCompare(rotation, lastFrame.rotation);
        isOpacityChanged = !FCompare(opacity, lastFrame.opacity);
        isVisibilityChanged = isVisible != lastFrame.isVisible;
        isNothingChanged =
            !(isScaleChanged || isPivotChanged || isPositionChanged || isRotationChanged || isOpacityChanged || isVisibilityChanged);
    }

    public static bool V3Equal(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < Tolerance;
    public static bool FCompare(float a, float b) => MathF.Abs(a - b) < Tolerance;
}
