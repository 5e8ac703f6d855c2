using System.Diagnostics.CodeAnalysis;

namespace Figwick.Ui;

/// <summary>Places an object otherwise in wide windows than in tall ones.</summary>
public sealed class AspectRatioPositionAdjust : Component
{
    /// <summary>Height by width, above which a window is tall.</summary>
    const float TallAbove = 1.34f;

    /// <summary>Its own object, if not set.</summary>
    [AllowNull] public SceneObject transformToAdjust;
    public Vector3 localPosition4x3;
    public Vector3 localPosition16x9;

    public void UpdatePosition() =>
        transformToAdjust.LocalPosition = (float)Screen.Height / Screen.Width > TallAbove ? localPosition16x9 : localPosition4x3;

    protected override void OnStart()
    {
        transformToAdjust ??= Object;
        Screen.Changed += UpdatePosition;
        UpdatePosition();
    }

    protected override void OnDestroyed() => Screen.Changed -= UpdatePosition;
}
