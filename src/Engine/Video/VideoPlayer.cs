namespace Figwick.Engine;

/// <summary>
/// Plays a short film: a prefab whose animator is the picture and whose sounds are the track. It stands below this object, and
/// is over when the animator's last state is. What was played while this is inactive begins when it is shown.
/// </summary>
public sealed class VideoPlayer : Component
{
    /// <summary>Where no camera of a scene looks.</summary>
    static readonly Vector3 _farFromScenes = new(0, 10000, 0);

    Animator? _video;

    public event Action<VideoPlayer>? Ended;

    /// <summary>The prefab's path, such as "Videos/intro".</summary>
    [NotContent] public string Source { get; set; } = "";
    public bool IsPlaying { get; private set; }

    /// <exception cref="FileNotFoundException">There is no such video.</exception>
    public void Play()
    {
        if (!TryPlay()) throw new FileNotFoundException($"There is no video \"{Source}\"");
    }

    public void Stop()
    {
        IsPlaying = false;
        _video?.Object.Destroy();
        _video = null;
    }

    /// <summary>
    /// Over the whole window, on black, until it ends or is tapped. There is nothing to wait for when there is no such video.
    /// </summary>
    public static Wait PlayFullScreen(string source)
    {
        var screen = new SceneObject("FullScreenVideo") { LocalPosition = _farFromScenes };
        VideoPlayer player = new SceneObject("Video", screen) { LocalPosition = new(0, 0, 500) }.AddComponent<VideoPlayer>();
        player.Source = source;
        return player.StartRoutine(player.PlayUntilTapped(screen));
    }

    protected internal override void OnLateStep()
    {
        if (!IsPlaying || _video!.NormalizedTime < 1) return;
        // Its last picture stays until it is hidden.
        IsPlaying = false;
        Ended?.Invoke(this);
    }

    protected internal override void OnDisabled() => Stop();

    IEnumerator<Wait> PlayUntilTapped(SceneObject screen)
    {
        if (TryPlay())
        {
            ShowAlone(screen);
            yield return Wait.Until(() => !IsPlaying || Pointer.Pressed);
        }
        screen.Destroy();
    }

    bool TryPlay()
    {
        Stop();
        if (Resources.Load<Animator>(Source) is not { } video) return false;
        _video = video.Object.Copy(Object).GetComponent<Animator>();
        return IsPlaying = true;
    }

    static void ShowAlone(SceneObject screen)
    {
        var camera = screen.AddComponent<Camera>();
        (camera.Depth, camera.Clears, camera.Background) = (float.MaxValue, Clearing.Color, Color.Black);
        (camera.Orthographic, camera.FitsInterface) = (true, true);
        // Taps end the video, and press nothing that it hides.
        new SceneObject("Shield", screen) { LocalPosition = new(0, 0, 900) }.AddComponent<FlatCollider>().Size = new(10000);
    }
}
