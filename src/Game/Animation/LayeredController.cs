namespace Figwick.Animation;

/// <summary>Plays named clips on a <see cref="LayeredAnimator"/>, and queued ones when a one-shot clip has ended.</summary>
public class LayeredController : Component
{
    public LayeredAnimator animator;
    public List<LayeredClip> clips = [];
    public string defaultClipName = "";
    /// <summary>Like the pivot, it takes effect with the next clip.</summary>
    public float timeScale = 1;
    public float pivotX = 0.5f, pivotY = 0.5f;

    readonly Queue<LayeredClip> _clipQueue = [];
    bool _isSetUp;

    public event Action<LayeredController>? AnimationChanged;
    public event Action<LayeredClip>? LoopComplete;

    public LayeredClip? currentClip { get; private set; }
    public LayeredClip? defaultClip => GetClipByName(defaultClipName);

    [NotContent]
    public bool isFlipped
    {
        get => animator.isFlipped;
        set
        {
            animator.isFlipped = value;
            animator.GoToCurrentFrameForced();
        }
    }

    /// <summary>The clip that is current already isn't started again.</summary>
    public void Play(string clipName, bool clearQueue = false)
    {
        if (clearQueue) ClearClipQueue();
        if (!_isSetUp) return;
        if (GetClipByName(clipName) is not { } clip)
        {
            Log.Error($"No clip by the name of {clipName} exists in this LayeredController", this);
            return;
        }
        if (clip == currentClip) return;
        SetCurrentClip(clip);
        animator.GoToAndPlay(0);
        AnimationChanged?.Invoke(this);
    }

    /// <summary>Plays a clip, and then goes back to the default one.</summary>
    public void PlayOnce(string clipName)
    {
        Play(clipName, clearQueue: true);
        AddToQueue(defaultClipName);
    }

    /// <summary>Starts the current clip again.</summary>
    public void Play()
    {
        if (currentClip is not null) animator.GoToAndPlay(0);
    }

    public void PlayFromFrame(string clipName, int frame, bool clearQueue = false)
    {
        Play(clipName, clearQueue);
        animator.GoToAndPlay(frame);
    }

    public void AddToQueue(string clipName)
    {
        if (GetClipByName(clipName) is { } clip) _clipQueue.Enqueue(clip);
    }

    public void ClearClipQueue() => _clipQueue.Clear();

    public LayeredClip? GetClipByName(string clipName)
    {
        foreach (LayeredClip clip in clips)
            if (clip.name == clipName) return clip;
        return null;
    }

    /// <summary>The first one is the default clip, if none is named.</summary>
    public void AddClip(LayeredClip newClip)
    {
        clips.Add(newClip);
        if (defaultClipName == "") defaultClipName = newClip.name;
    }

    protected override void OnCreated()
    {
        _isSetUp = true;
        animator.AnimationComplete += _ => CheckQueue();
        animator.LoopComplete += () =>
        {
            if (currentClip is not null) LoopComplete?.Invoke(currentClip);
        };
        if (defaultClip is { } first) SetCurrentClip(first);
        AnimationChanged?.Invoke(this);
    }

    void SetCurrentClip(LayeredClip clip)
    {
        currentClip = clip;
        animator.SetAnimation(clip.animation, clip.useUniquePivot ? clip.pivotX : pivotX, clip.useUniquePivot ? clip.pivotY : pivotY);
        animator.looping = clip.looping;
        animator.timeScale = timeScale * clip.timeScale;
    }

    /// <summary>Plays the clip that waits, if any.</summary>
    void CheckQueue()
    {
        if (_clipQueue.TryDequeue(out LayeredClip? next)) Play(next.name);
    }
}
