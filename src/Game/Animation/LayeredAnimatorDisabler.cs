namespace Figwick.Animation;

/// <summary>Switches an animator off while no corner of its composition is in view. Only playOnStart sets it going again.</summary>
public sealed class LayeredAnimatorDisabler : Component
{
    /// <summary>Each looks once in so many frames, and not all in the same one.</summary>
    const int updateFrameDelay = 10;

    static readonly WorldValue<int> _staggerNum = new();

    public LayeredAnimator layeredAnimator;

    int _updateFrame;
    Camera? _camera;

    protected override void OnCreated()
    {
        _updateFrame = _staggerNum.Value;
        _staggerNum.Value = (_updateFrame + 1) % updateFrameDelay;
    }

    protected override void OnStart() => _camera = Camera.Main;

    protected override void OnStep()
    {
        if (Time.Frame % updateFrameDelay != _updateFrame || !_camera) return;
        SceneObject? holder = layeredAnimator?.spritesHolder;
        if (!holder || layeredAnimator!.animationAsset?.composition is not { } composition) return;
        Vector2 size = new Vector2(composition.width, -composition.height) / layeredAnimator.pixelsPerMeter;
        layeredAnimator.Enabled = IsInView(0, 0) || IsInView(size.X, 0) || IsInView(0, size.Y) || IsInView(size.X, size.Y);

        bool IsInView(float x, float y) =>
            _camera.WorldToViewport(Vector3.Transform(new Vector3(x, y, 0), holder.ToWorld)) is { X: >= 0 and < 1, Y: >= 0 and < 1 };
    }
}
