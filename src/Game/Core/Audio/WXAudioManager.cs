namespace Figwick.Core;

/// <summary>
/// Plays the game's sounds. A sound may belong to a group, whose volume and silence are remembered, and may carry an id by
/// which it is stopped, paused or faded.
/// </summary>
public sealed partial class WXAudioManager : Component
{
    public const string MUSIC_GROUP = "musicGroup";
    public const string SFX_GROUP = "sfxGroup";
    public const string VOICEOVER_GROUP = "voiceOverGroup";

    static readonly WorldValue<WXAudioManager?> _instance = new();

    public int numPooledAtStart = 5;
    /// <summary>In seconds: how often sources that have fallen silent are taken back.</summary>
    public float loopDelay = 0.5f;
    /// <summary>In seconds: a clip that starts again sooner would only be louder.</summary>
    public float threshold = 0.1f;
    public List<AudioClip> preloadedSounds = [];

    readonly List<Sound> _sounds = [];
    readonly List<AudioSource> _idleSources = [];
    /// <summary>The last start of each clip that may not start again yet, in real time.</summary>
    readonly Dictionary<AudioClip, double> _lastStarts = [];
    SceneObject _sources;
    int _sourceCount;
    Routine? _sweep;

    /// <summary>None once the game quits.</summary>
    public static WXAudioManager? instance
    {
        get
        {
            // `is null`, as a manager that was destroyed isn't replaced.
            if (_instance.Value is null && !World.Current.IsQuitting) new SceneObject("WXAudioManager").AddComponent<WXAudioManager>();
            return _instance.Value ? _instance.Value : null;
        }
    }

    /// <summary>None without a clip, and when the same clip has only just been started.</summary>
    /// <param name="delay">In seconds.</param>
    public AudioSource? PlayClip(
        AudioClip? clip, float volume = 1, bool loop = false, float delay = 0, string group = "", bool ignoreLastPlayTime = false) =>
        clip is null ? null : PlayClip(clip, "", volume, loop, delay, group, ignoreLastPlayTime);

    /// <inheritdoc cref="PlayClip(AudioClip, float, bool, float, string, bool)"/>
    public AudioSource? PlayClip(
        AudioClip? clip, string id, float volume = 1, bool loop = false, float delay = 0, string group = "",
        bool ignoreLastPlayTime = false)
    {
        if (clip is null || IsPlaying(id))
        {
            Log.Error(clip is null ? "Clip cannot be NULL" : $"ID '{id}' already exists for a current sound", this);
            return null;
        }
        double start = Time.RealNow + delay;
        if (!ignoreLastPlayTime && _lastStarts.TryGetValue(clip, out double last) && (float)(start - last) < threshold) return null;
        _lastStarts[clip] = start;

        SoundGroup? itsGroup = group == "" ? null : _groups.GetValueOrDefault(group) ?? (_groups[group] = new());
        AudioSource source = TakeSource();
        source.Clip = clip;
        source.Volume = HeardVolume(volume, group);
        source.Loop = loop;
        source.Muted = itsGroup is { IsMuted: true };
        source.Play(delay);
        _sounds.Add(new(source, id, itsGroup, volume));
        if (_sweep is not { IsRunning: true }) _sweep = StartRoutine(Sweep());
        return source;
    }

    /// <inheritdoc cref="PlayClip(AudioClip, float, bool, float, string, bool)"/>
    public AudioSource? PlayClip(
        string clipName, float volume = 1, bool loop = false, float delay = 0, string group = "", bool ignoreLastPlayTime = false) =>
        PlayClip(_clips.GetValueOrDefault(clipName), volume, loop, delay, group, ignoreLastPlayTime);

    /// <inheritdoc cref="PlayClip(AudioClip, float, bool, float, string, bool)"/>
    public AudioSource? PlayClip(
        string clipName, string id, float volume = 1, bool loop = false, float delay = 0, string group = "",
        bool ignoreLastPlayTime = false) =>
        _clips.TryGetValue(clipName, out AudioClip? clip) ? PlayClip(clip, id, volume, loop, delay, group, ignoreLastPlayTime) : null;

    /// <summary>Mind the order, which isn't that of PlayClip: group and id come before the volume, the delay before the loop.</summary>
    public AudioSource? PlayClipFromResources(
        string clipPath, string group = "", string id = "", float volume = 1, float delay = 0, bool loop = false,
        bool ignoreLastPlayTime = false, bool addToPreloaded = true)
    {
        if (clipPath == "") return null;
        if (!_clips.TryGetValue(clipPath, out AudioClip? clip))
        {
            clip = Resources.Load<AudioClip>(clipPath);
            if (clip is null)
            {
                Log.Error($"No AudioClip was found at path: {clipPath}", this);
                return null;
            }
            if (addToPreloaded) _clips[clipPath] = clip;
        }
        return PlayClip(clip, id, volume, loop, delay, group: group, ignoreLastPlayTime: ignoreLastPlayTime);
    }

    /// <summary>For the many sounds that nobody stops or changes again.</summary>
    /// <param name="delay">In seconds.</param>
    public static void PlaySound(string path, float delay = 0, string group = SFX_GROUP) =>
        instance?.PlayClipFromResources(path, group, delay: delay);

    /// <summary>Plays an effect that a prefab has as a clip, not as a path.</summary>
    public static void PlaySound(AudioClip? clip) => instance?.PlayClip(clip, group: SFX_GROUP);

    public void StopById(string id) => ReturnAudioSource(GetAudioSourceById(id));
    public void StopByClip(AudioClip clip) => Return(sound => sound.Source.Clip == clip);
    public void StopByAudioSource(AudioSource source) => ReturnAudioSource(source);
    public void StopAll() => Return(_ => true);

    public void Pause(string id) => GetAudioSourceById(id)?.Pause();
    public void UnPause(string id) => GetAudioSourceById(id)?.Resume();

    public void ReturnAudioSource(AudioSource? source)
    {
        if (source) Return(sound => sound.Source == source);
    }

    public void ReturnAudioSource(List<AudioSource> sources)
    {
        for (int i = sources.Count - 1; i >= 0; i--) ReturnAudioSource(sources[i]);
    }

    public void FadeOut(string id, float time, bool useUnscaledTime = false, bool unloadClip = false)
    {
        if (GetAudioSourceById(id) is not { } source)
        {
            Log.Error("There is no AudioSource with that ID", this);
            return;
        }
        Tween<float> fade = source.VolumeTo(0, time).Ease(Ease.Linear).OnDone(End);
        if (useUnscaledTime) fade.RealTime();

        void End()
        {
            AudioClip clip = source.Clip!;
            ReturnAudioSource(source);
            if (unloadClip) UnloadPreloadedClip(clip);
        }
    }

    public void FadeTo(string id, float volume, float time)
    {
        if (GetAudioSourceById(id) is { } source) source.VolumeTo(volume, time).Ease(Ease.Linear);
        else Log.Warning("There is no AudioSource with that ID", this);
    }

    /// <summary>Also true while the sound is paused.</summary>
    public bool IsPlaying(string id) => GetAudioSourceById(id) is not null;
    public AudioSource? GetAudioSourceById(string id) => id == "" ? null : _sounds.Find(sound => sound.Id == id)?.Source;

    protected override void OnCreated()
    {
        _instance.Value = this;
        Object.KeepAcrossScenes();
        _sources = new SceneObject("Sources", Object);
        for (int i = 0; i < numPooledAtStart; i++) _idleSources.Add(MakeSource());
        foreach (AudioSource source in _idleSources) source.Object.SetActive(false);
        foreach (AudioClip clip in preloadedSounds) _clips[clip.Name] = clip;
        foreach (string group in (ReadOnlySpan<string>)[MUSIC_GROUP, SFX_GROUP, VOICEOVER_GROUP]) RestoreGroup(group);
    }

    AudioSource TakeSource()
    {
        if (_idleSources.Count == 0) return MakeSource();
        AudioSource source = _idleSources[^1];
        _idleSources.RemoveAt(_idleSources.Count - 1);
        source.Object.SetActive(true);
        return source;
    }

    AudioSource MakeSource() => new SceneObject($"AudioSource_{_sourceCount++}", _sources).AddComponent<AudioSource>();

    IEnumerator<Wait> Sweep()
    {
        while (true)
        {
            Return(static sound => !sound.Source.IsPlaying && !sound.Source.IsPaused);
            ForgetEarlierStarts();
            if (_sounds.Count == 0) yield break;
            yield return Wait.Seconds(loopDelay);
        }
    }

    // A clip remembered here stays in memory, with its samples.
    void ForgetEarlierStarts()
    {
        foreach ((AudioClip clip, double start) in _lastStarts)
            if ((float)(Time.RealNow - start) >= threshold) _lastStarts.Remove(clip);
    }

    void Return(Predicate<Sound> isMeant)
    {
        for (int i = _sounds.Count - 1; i >= 0; i--)
        {
            if (!isMeant(_sounds[i])) continue;
            AudioSource source = _sounds[i].Source;
            _sounds.RemoveAt(i);
            // A fade that went on would silence the next sound of this source.
            Tween.Kill(source);
            source.Object.SetActive(false);
            source.Clip = null;
            _idleSources.Add(source);
        }
    }

    /// <summary>What a source is lent out for.</summary>
    sealed record Sound(AudioSource Source, string Id, SoundGroup? Group, float Volume);
}
