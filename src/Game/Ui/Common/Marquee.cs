namespace Figwick.Ui;

/// <summary>Runs the label beside it from right to left across the screen, like the news in a station.</summary>
public sealed class Marquee : Component
{
    const float UnitsPerSecond = 60;

    float? _offScreenLeft;
    Label _text;

    /// <summary>Where the text comes from.</summary>
    public Vector3 resetPosition;

    public void ResetPosition() => MoveTo(resetPosition.X);

    protected override void OnStart() => _text = GetComponent<Label>()!;

    protected override void OnLateStep()
    {
        // News may begin during a talk, while its camera is switched off.
        _offScreenLeft ??= CameraUtility.GetCameraForLayer(LayerMask.Of(Object.Layer))?.ScreenToWorld(Vector3.Zero).X;
        if (Object.Position.X + _text.Bounds.Size.X < _offScreenLeft) ResetPosition();
        else MoveTo(Object.LocalPosition.X - UnitsPerSecond * Time.Delta);
    }

    void MoveTo(float x) => Object.LocalPosition = Object.LocalPosition with { X = x };
}
