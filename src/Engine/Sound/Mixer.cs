using SDL;
using static SDL.SDL3;

namespace Figwick.Engine;

/// <summary>A clip on its way to the loudspeaker. Set by the game, read by the mixer's own thread.</summary>
/// <param name="delay">In samples.</param>
/// <param name="speed">1 plays it as it is written.</param>
sealed class MixerVoice(Task<short[]> samples, bool isMusic, int delay, float speed)
{
    /// <summary>The share of a change in volume that each sample takes over: a jump would click, also that of a stop or a pause.</summary>
    internal const float Glide = 0.002f;
    /// <summary>Music that is stopped fades more slowly, as many scenes are left in the middle of a bar.</summary>
    const float LastGlide = 0.0001f;
    const float Unheard = 0.001f;

    internal volatile float Volume = 1;
    internal volatile bool Loops, IsStopped;
    // Paused at first, until its source has told it how loud it is.
    internal volatile bool IsPaused = true;
    float? _heardVolume;
    double _at = -delay * speed;

    internal Task<short[]> Samples => samples;
    internal bool IsMusic => isMusic;
    internal bool IsOver { get; private set; }

    internal void AddTo(Span<float> mix)
    {
        bool isHeld = IsPaused || IsStopped;
        if (isHeld && _heardVolume is null or < Unheard) IsOver = IsStopped;
        else if (samples.IsCompletedSuccessfully) Add(samples.Result, isHeld ? 0 : Volume, mix);
    }

    void Add(short[] from, float volume, Span<float> mix)
    {
        float heard = _heardVolume ?? volume, glide = isMusic && IsStopped ? LastGlide : Glide;
        for (int i = 0; i < mix.Length && !IsOver; i++, _at += speed)
        {
            heard += (volume - heard) * glide;
            if (_at >= from.Length)
            {
                IsOver = !Loops;
                _at -= from.Length;
            }
            if (_at >= 0 && !IsOver) mix[i] += SampleOf(from) * heard / short.MaxValue;
        }
        _heardVolume = heard;
    }

    float SampleOf(short[] from)
    {
        int before = (int)_at, after = before + 1 == from.Length ? 0 : before + 1;
        return float.Lerp(from[before], from[after], (float)(_at - before));
    }
}

/// <summary>Mixes all playing voices for the sound card. Without a card nothing is mixed, and clips aren't even made.</summary>
sealed class Mixer : IDisposable
{
    /// <summary>What is louder is clipped softly, since many voices at once may be more than a sound card can play.</summary>
    const float Knee = 0.7f;
    const float ChanceInSpeed = 0.03f;
    const int Channels = 2;

    /// <summary>
    /// In samples. So much is mixed ahead, and more if a card takes too much at once for that. A card that asked the game itself would fall
    /// silent whenever the garbage collector stops that.
    /// </summary>
    const int LeastAhead = Synthesizer.Rate / 20, MostAhead = Synthesizer.Rate / 5;
    /// <summary>In samples: what is mixed at a time.</summary>
    const int Moment = 256;
    /// <summary>In milliseconds.</summary>
    const int LongestLoad = 1000;

    readonly List<MixerVoice> _voices = [];
    // Dice of its own, since a game without a sound card doesn't roll them.
    readonly Dice _dice = new(1);
    readonly Reverb _reverb = new();
    unsafe SDL_AudioStream* _card;
    Thread? _feeder;
    volatile bool _isOpen;
    long _loadsUntil;
    float _heardVolume = 1;

    /// <summary>Nothing is heard, but all plays on and so keeps step with the game.</summary>
    internal volatile bool IsMuted;

    /// <summary>The window calls this; a headless game stays silent.</summary>
    internal unsafe void Open()
    {
        var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = Channels, freq = Synthesizer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            // Its thread has to wait its turn like any other, and on a busy machine it comes too late for a shorter buffer.
            if (SDL_GetCurrentAudioDriver() == "pulseaudio") SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048");
            _card = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, null, 0);
        }
        if (_card == null)
        {
            Log.Info($"No sound card: the game plays on in silence ({SDL_GetError()})");
            return;
        }
        _isOpen = true;
        ExpectLoading();
        SDL_ResumeAudioStreamDevice(_card);
        _feeder = new Thread(Feed) { IsBackground = true, Priority = ThreadPriority.Highest };
        _feeder.Start();
    }

    /// <summary>Whether the clip would sound at once. Asking has its samples made.</summary>
    internal bool IsReady(AudioClip? clip) => !_isOpen || clip is null || clip.Samples.IsCompleted;

    internal MixerVoice? Start(AudioClip clip, float delay)
    {
        if (!_isOpen) return null;
        float speed = clip.Varies ? _dice.Range(1 - ChanceInSpeed, 1 + ChanceInSpeed) : 1;
        var voice = new MixerVoice(clip.Samples, clip.IsMusic, (int)(delay * Synthesizer.Rate), speed);
        lock (_voices) _voices.Add(voice);
        return voice;
    }

    /// <summary>For those who measure what a card would play; they ask for it with <see cref="Mix"/>.</summary>
    internal void OpenWithoutCard() => _isOpen = true;

    internal void AwaitSamples()
    {
        foreach (MixerVoice voice in _voices) voice.Samples.Wait();
    }

    /// <summary>While a scene loads, the garbage collector stops the game for up to 60 ms again and again.</summary>
    internal void ExpectLoading() => Volatile.Write(ref _loadsUntil, Environment.TickCount64 + LongestLoad);

    unsafe void Feed()
    {
        const int SampleSize = Channels * sizeof(short);
        short* next = stackalloc short[Moment * Channels];
        int usuallyAhead = LeastAhead;
        while (_isOpen)
        {
            bool mayLoad = Environment.TickCount64 < Volatile.Read(ref _loadsUntil);
            int queued = SDL_GetAudioStreamQueued(_card) / SampleSize;
            if (mayLoad) usuallyAhead = LeastAhead;
            else if (queued < Moment) usuallyAhead = Math.Min(2 * usuallyAhead, MostAhead);
            for (int ahead = mayLoad ? MostAhead : usuallyAhead; queued < ahead; queued += Moment)
            {
                Fill(new(next, Moment * Channels));
                SDL_PutAudioStreamData(_card, (nint)next, Moment * SampleSize);
            }
            Thread.Sleep(4);
        }
    }

    void Fill(Span<short> target)
    {
        Span<float> both = stackalloc float[Moment * Channels];
        Span<float> middle = both[..Moment], side = both[Moment..];
        both.Clear();
        Mix(middle, side);
        for (int i = 0; i < middle.Length; i++)
        {
            target[i * Channels] = ToSample(middle[i] + side[i]);
            target[i * Channels + 1] = ToSample(middle[i] - side[i]);
        }

        static short ToSample(float value) => (short)(SoftClip(value) * short.MaxValue);
    }

    /// <summary>Adds the next moment of all voices; 1 is the loudest that a card can play.</summary>
    /// <param name="middle">What both ears hear.</param>
    /// <param name="side">What the left ear hears more, and the right one less. Must be clear.</param>
    internal void Mix(Span<float> middle, Span<float> side)
    {
        Span<float> music = side;
        lock (_voices)
        {
            foreach (MixerVoice voice in _voices) voice.AddTo(voice.IsMusic ? music : middle);
            _voices.RemoveAll(static voice => voice.IsOver);
        }
        for (int i = 0; i < middle.Length; i++)
        {
            float dry = music[i];
            (float echo, float sideways) = _reverb.Next(dry);
            _heardVolume += ((IsMuted ? 0 : 1) - _heardVolume) * MixerVoice.Glide;
            middle[i] = (middle[i] + dry + echo) * _heardVolume;
            side[i] = sideways * _heardVolume;
        }
    }

    /// <summary>As one ear in the middle hears it.</summary>
    internal void Mix(Span<float> heard) => Mix(heard, new float[heard.Length]);

    static float SoftClip(float value)
    {
        float over = Math.Abs(value) - Knee;
        return over <= 0 ? value : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh(over / (1 - Knee)), value);
    }

    public unsafe void Dispose()
    {
        if (!_isOpen) return;
        _isOpen = false;
        if (_feeder is null) return;
        _feeder.Join();
        // A card that is suspended, or a sound server that hangs, would never let go.
        Task.Run(() => SDL_DestroyAudioStream(_card)).Wait(1000);
    }
}
