using System.Diagnostics.CodeAnalysis;

namespace Figwick.Spare;

/// <summary>Keeps what hangs on an anchor clear of a notch.</summary>
public sealed class ToolkitCameraAnchorOffsetDeviceOverride : Component
{
    /// <summary>The one beside it, if not set.</summary>
    [AllowNull] public Anchor cameraAnchor;
    public Vector2 offset;

    public Vector2 Offset => Screen.Height is 2436 or 609 or 1792 ? offset : Vector2.Zero;

    public void ForceOffsetUpdate() => cameraAnchor.Offset = Offset;

    protected override void OnCreated() => cameraAnchor ??= GetComponent<Anchor>()!;
    protected override void OnStart() => ForceOffsetUpdate();
}
