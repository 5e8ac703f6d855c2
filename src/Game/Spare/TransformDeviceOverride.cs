namespace Figwick.Spare;

/// <summary>Places its object otherwise on tall screens with a notch.</summary>
public sealed class TransformDeviceOverride : Component
{
    public bool ignorePosition;
    public bool ignoreRotation;
    public bool ignoreScale;
    public TransformData defaultTransform = new();
    public TransformData notchTransform = new();

    public void UpdatePosition()
    {
        TransformData place = Screen.Height is 2436 or 609 ? notchTransform : defaultTransform;
        if (!ignorePosition) Object.LocalPosition = place.localPosition;
        if (!ignoreRotation) Object.LocalEuler = place.localRotation;
        if (!ignoreScale) Object.LocalScale = place.localScale;
    }

    protected override void OnStart() => UpdatePosition();
}

public sealed class TransformData
{
    public Vector3 localPosition { get; init; }
    /// <summary>In degrees.</summary>
    public Vector3 localRotation { get; init; }
    public Vector3 localScale { get; init; } = Vector3.One;
}
