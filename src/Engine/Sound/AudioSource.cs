namespace Figwick.Engine;

/// <summary>
/// Plays one clip at a time. Whether it plays is told by real time, not by the sound card, so that the game runs alike with
/// sound, without a card, and headless.
/// </summary>
public sealed class AudioSource : Component
{
    AudioClip? _clip;
    float _volume = 1;
    bool _isMuted, _isLooping, _isPlaying;
    double _endsAt, _pausedFor = -1;
    MixerVoice? _voice;

    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (ReferenceEquals(_clip, value)) return;
            Stop();
            _clip = value;
        }
    }

    public float Volume { get => _volume; set { _volume = value; Tell(); } }
    public bool Muted { get => _isMuted; set { _isMuted = value; Tell(); } }
    /// <summary>Switched off while it plays, it lets the present round end.</summary>
    public bool Loop
    {
        get => _isLooping;
        set
        {
            if (!IsPlaying && !IsPaused) Stop();
            else if (!value) _endsAt = EndOfRound();
            _isLooping = value;
            Tell();
        }
    }
    /// <summary>
    /// How far away the sound can be heard. The mixer knows no places, so whoever plays the source must check the distance first.
    /// </summary>
    public float Range { get; set; } = 500;
    /// <summary>For sources placed in a scene.</summary>
    public bool PlayOnEnable { get; set; }

    /// <summary>Also true while a delayed start is awaited; false while paused.</summary>
    public bool IsPlaying => _isPlaying && _pausedFor < 0 && (_isLooping || World.Current.Clock.RealNow < _endsAt);

    public bool IsPaused => _pausedFor >= 0;

    public void Play(float delay = 0)
    {
        Stop();
        if (_clip is null || !IsActiveAndEnabled) return;
        _isPlaying = true;
        _endsAt = World.Current.Clock.RealNow + delay + _clip.Length;
        _voice = World.Current.Mixer.Start(_clip, delay);
        Tell();
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        _pausedFor = EndOfRound() - World.Current.Clock.RealNow;
        Tell();
    }

    public void Resume()
    {
        if (_pausedFor < 0) return;
        _endsAt = World.Current.Clock.RealNow + _pausedFor;
        _pausedFor = -1;
        Tell();
    }

    public void Stop()
    {
        _isPlaying = false;
        _pausedFor = -1;
        if (_voice is not null) _voice.IsStopped = true;
        _voice = null;
    }

    protected internal override void OnEnabled()
    {
        if (PlayOnEnable) Play();
    }

    protected internal override void OnDisabled() => Stop();

    double EndOfRound()
    {
        double over = World.Current.Clock.RealNow - _endsAt;
        return _clip is null || over <= 0 ? _endsAt : _endsAt + Math.Ceiling(over / _clip.Length) * _clip.Length;
    }

    void Tell()
    {
        if (_voice is null) return;
        _voice.Volume = _isMuted ? 0 : _volume;
        _voice.Loops = _isLooping;
        _voice.IsPaused = _pausedFor >= 0;
    }
}
