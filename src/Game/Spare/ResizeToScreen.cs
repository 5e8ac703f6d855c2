namespace Figwick.Spare;

/// <summary>Keeps its object as large as the view of a camera with perspective, however far away it is.</summary>
public sealed class ResizeToScreen : Component
{
    /// <summary>The one that shows it, if not set.</summary>
    public Camera? targetCamera;
    // The object's scale for each unit of the view's width and height. The second pair is used in very narrow and very wide windows, unless
    // it is 0.
    public float widthFactor = 0.0013f;
    public float heightFactor = 0.0013f;
    public float widthFactor16_9;
    public float heightFactor16_9;
    public bool flipXScale;

    /// <summary>For animations: a negative number mirrors it.</summary>
    public void SetXDirection(int direction) => flipXScale = direction < 0;

    protected override void OnEnabled() => targetCamera ??= CameraUtility.GetCameraForLayer(LayerMask.Of(Object.Layer));

    protected override void OnStep()
    {
        if (!targetCamera) return;
        float distance = Vector3.Distance(Object.Position, targetCamera.Object.Position);
        float height = 2 * MathF.Tan(targetCamera.FieldOfView / 2 * Maths.ToRadians) * distance;
        float aspect = (float)Screen.Width / Screen.Height;
        bool isExtreme = aspect is < 0.75f or > 1.33f;
        float x = height * aspect * Factor(widthFactor, widthFactor16_9), y = height * Factor(heightFactor, heightFactor16_9);
        Object.LocalScale = new(flipXScale ? -x : x, y, 1);

        float Factor(float usual, float extreme) => isExtreme && extreme > 0.0001f ? extreme : usual;
    }
}
