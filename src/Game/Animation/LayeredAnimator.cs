/*
 * Keeps the clock of one animation and turns its time into a frame. OnStep adds the scaled delta
 * to currentTime; then StepLoop wraps it or StepOnce checks for the end, and both hand the frame
 * to ProcessNewFrame, which shows it and raises EnterFrame. Jumps go through StopAt instead, which
 * raises no event.
 */
namespace Figwick.Animation;

/// <summary>Plays one <see cref="LayeredAnimation"/> with a sprite for each layer. Usually a controller chooses it.</summary>
public abstract partial class LayeredAnimator : Component
{
    /// <summary>The time at which a frame begins must not round down into the frame before.</summary>
    const float FrameSlack = 0.0001f;

    public bool playOnStart;
    /// <summary>If false it starts anywhere, so that a crowd doesn't breathe in step.</summary>
    public bool playFromBeginning = true;
    public bool looping;
    public bool useUnscaledTime;
    /// <summary>Negative plays backwards.</summary>
    public float timeScale = 1;

    public event Action<LayeredAnimator>? AnimationComplete;
    /// <summary>Also for each frame that a long step has passed over.</summary>
    public event Action<int>? EnterFrame;
    public event Action? LoopComplete;

    public int currentFrame { get; private set; }
    public float currentTime { get; private set; }
    public bool isPlaying { get; private set; }

    public void Play() => isPlaying = true;

    public void Stop(bool reset = false)
    {
        isPlaying = false;
        if (reset) GoToAndStop(0);
    }

    public void GoToAndStop(int frame)
    {
        if (_animationAsset is not { } asset) return;
        frame = Math.Clamp(frame, 0, asset.lastFrame);
        // The time becomes that of the frame's beginning: frame 12 at 0.04 seconds a frame gives
        // 0.48.
        StopAt(frame, asset.composition.frameDuration * frame);
    }

    public void GoToAndStop(float time)
    {
        if (_animationAsset is not { } asset) return;
        // Wraps where the overload for frames clamps: in an animation of 2 seconds, 2.5 becomes
        // 0.5.
        time = Maths.Repeat(time, asset.duration);
        StopAt(FrameAt(time, asset), time);
    }

    public void GoToAndPlay(int frame)
    {
        GoToAndStop(frame);
        // Must come last, since GoToAndStop clears isPlaying.
        Play();
    }

    public void GoToAndPlay(float time)
    {
        GoToAndStop(time);
        Play();
    }

    public void GoToCurrentFrameForced()
    {
        foreach (LayeredAbstractSprite sprite in _currentAnimationSprites) sprite.GoToFrameForced(currentFrame);
    }

    protected override void OnEnabled()
    {
        if (playOnStart) GoToAndPlay(playFromBeginning ? 0 : Random.ForLooks.Range(0, _animationAsset?.duration ?? 0));
    }

    // What it was told to play before its start goes on.
    protected override void OnStart()
    {
        (float time, bool wasPlaying) = (currentTime, isPlaying);
        // Rebuild does nothing until this is set, and it ends stopped at frame 0; hence the time
        // and isPlaying are saved before it and put back after.
        isInitialized = true;
        Rebuild();
        GoToAndStop(time);
        isPlaying = wasPlaying;
    }

    protected override void OnDisabled() => GoToAndStop(0);

    protected override void OnStep()
    {
        if (!isPlaying || _animationAsset is not { } asset) return;
        float step = (useUnscaledTime ? Time.RealDelta : Time.Delta) * timeScale;
        currentTime += step;
        int direction = step > 0 ? 1 : -1;
        if (looping) StepLoop(asset, direction);
        else StepOnce(asset, direction);
    }

    void StepOnce(LayeredAnimation asset, int direction)
    {
        ProcessNewFrame(FrameAt(currentTime, asset), direction, asset);
        // The sign of timeScale says which end counts; at 0 the animation is never over.
        bool isOver = timeScale < 0 ? currentTime <= 0 : timeScale > 0 && currentTime >= asset.duration;
        if (!isOver) return;
        // Cleared before the event, so that a clip started by a handler, as by LayeredController's
        // queue, isn't stopped again.
        isPlaying = false;
        AnimationComplete?.Invoke(this);
    }

    void StepLoop(LayeredAnimation asset, int direction)
    {
        bool wraps = currentTime < 0 || currentTime >= asset.duration;
        if (wraps) currentTime = Maths.Repeat(currentTime, asset.duration);
        ProcessNewFrame(FrameAt(currentTime, asset), direction, asset);
        // Raised after the new frame is shown, and only once however many loops a long step
        // covers.
        if (wraps) LoopComplete?.Invoke();
    }

    void ProcessNewFrame(int frame, int direction, LayeredAnimation asset)
    {
        if (frame == currentFrame) return;
        // Passed frames are raised while currentFrame still holds the old one. With 10 frames,
        // going forward from 8 to 1 raises 9 and 0 here, then 1 below.
        if (EnterFrame is not null)
            for (int passed = After(currentFrame); passed != frame; passed = After(passed)) EnterFrame?.Invoke(passed);
        currentFrame = frame;
        GoToCurrentFrameForced();
        EnterFrame?.Invoke(frame);

        // Adding totalFrames keeps the remainder from going negative: backwards from 0 of 10, it
        // gives 9.
        int After(int one) => (one + direction + asset.totalFrames) % asset.totalFrames;
    }

    void StopAt(int frame, float time)
    {
        isPlaying = false;
        currentFrame = frame;
        currentTime = time;
        GoToCurrentFrameForced();
    }

    /// <summary>
    /// The slack is in frames, not seconds: a quotient of 6.99999 becomes 7.00009 and gives frame
    /// 7.
    /// </summary>
    static int FrameAt(float time, LayeredAnimation asset) =>
        Math.Clamp((int)(time / asset.composition.frameDuration + FrameSlack), 0, asset.lastFrame);
}
