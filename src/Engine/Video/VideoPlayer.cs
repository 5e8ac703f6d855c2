namespace Figwick.Engine;

/// <summary>
/// Plays a short film: a prefab whose animator is the picture and whose sounds are the track. It stands below this object, and
/// is over when the animator's last state is. It stands still until time runs, its sounds have been made and its first picture has been
/// drawn, so that both keep step. What was played while this is inactive begins when it is shown.
/// </summary>
public sealed class VideoPlayer : Component
{
    /// <summary>Where no camera of a scene looks.</summary>
    static readonly Vector3 _farFromScenes = new(0, 10000, 0);

    /// <summary>Frames before the film begins: drawing the first one takes long, and the second still counts that time.</summary>
    const int FirstPictures = 2;

    Animator? _video;
    List<AudioSource> _track = [];
    int _pictures;

    public event Action<VideoPlayer>? Ended;

    /// <summary>The prefab's path, such as "Videos/intro".</summary>
    [NotContent] public string Source { get; set; } = "";
    public bool IsPlaying { get; private set; }
    /// <summary>It has got past its first picture.</summary>
    public bool HasBegun { get; private set; }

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
        if (!IsPlaying) return;
        if (!HasBegun) Begin();
        if (_video!.NormalizedTime < 1) return;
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
        _video = video.Object.Copy(Object).GetComponent<Animator>()!;
        _track = _video.Object.GetComponentsBelow<AudioSource>(inactiveToo: true);
        foreach (AudioSource sound in _track) sound.Enabled = false;
        _video.Speed = _pictures = 0;
        HasBegun = false;
        return IsPlaying = true;
    }

    void Begin()
    {
        // Counts all of them each time: asking for a sound has it made, and so they are made side by side.
        int missing = _track.Count(static sound => !World.Current.Mixer.IsReady(sound.Clip));
        if (_pictures++ < FirstPictures || missing > 0 || Time.Scale == 0) return;
        HasBegun = true;
        foreach (AudioSource sound in _track) sound.Enabled = true;
        _video!.Speed = 1;
    }

    static void ShowAlone(SceneObject screen)
    {
        var camera = screen.AddComponent<Camera>();
        camera.Depth = float.MaxValue;
        camera.Clears = Clearing.Color;
        camera.Background = Color.Black;
        camera.Orthographic = true;
        camera.FitsInterface = true;
        // Taps end the video, and press nothing that it hides.
        new SceneObject("Shield", screen) { LocalPosition = new(0, 0, 900) }.AddComponent<FlatCollider>().Size = new(10000);
    }
}
