namespace Figwick.Animation;

/// <summary>
/// What a <see cref="LayeredAnimator"/> plays: a <see cref="LayeredDocument"/> or <see cref="LayeredCurves"/>. All who play it share
/// its frames.
/// </summary>
public abstract class LayeredAnimation : Resource
{
    public abstract LayeredCompositionNew composition { get; }

    public float duration => composition.duration;
    public int totalFrames => composition.totalFrames;
    public int lastFrame => totalFrames - 1;
}
