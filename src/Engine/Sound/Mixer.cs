using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Figwick.Engine;

/// <summary>A clip on its way to the loudspeaker. Set by the game, read by the sound card's thread.</summary>
sealed class MixerVoice(Task<short[]> samples, int delay)
{
    internal volatile float Volume = 1;
    internal volatile bool Loops, IsOver;
    // At first, until its source has told it how loud it is.
    internal volatile bool IsPaused = true;
    // Follows the volume, since a jump would click.
    float _heardVolume = -1;
    int _at = -delay;

    internal void AddTo(Span<float> mix)
    {
        if (IsPaused || !samples.IsCompletedSuccessfully) return;
        short[] from = samples.Result;
        if (_heardVolume < 0) _heardVolume = Volume;
        for (int i = 0; i < mix.Length; i++, _at++)
        {
            if (_at < 0) continue;
            if (_at >= from.Length)
            {
                if (!Loops)
                {
                    IsOver = true;
                    return;
                }
                _at = 0;
            }
            _heardVolume += (Volume - _heardVolume) * 0.002f;
            mix[i] += from[_at] * _heardVolume;
        }
    }
}

/// <summary>Mixes all playing voices for the sound card. Without a card nothing is mixed, and clips aren't even made.</summary>
sealed class Mixer : IDisposable
{
    static Mixer? _heard;

    readonly List<MixerVoice> _voices = [];
    AudioStream _stream;
    bool _isOpen;

    /// <summary>The window calls this; a headless game stays silent.</summary>
    internal unsafe void Open()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("No sound card: the game plays on in silence");
            return;
        }
        _heard = this;
        _isOpen = true;
        _stream = Raylib.LoadAudioStream(Synthesizer.Rate, 16, 1);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
    }

    /// <summary>Whether it would sound at once. Asking has it made.</summary>
    internal bool IsReady(AudioClip? clip) => !_isOpen || clip is null || clip.Samples.IsCompleted;

    internal MixerVoice? Start(AudioClip clip, float delay)
    {
        if (!_isOpen) return null;
        var voice = new MixerVoice(clip.Samples, (int)(delay * Synthesizer.Rate));
        lock (_voices) _voices.Add(voice);
        return voice;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void Fill(void* buffer, uint frames) => _heard?.Mix(new Span<short>(buffer, (int)frames));

    void Mix(Span<short> target)
    {
        Span<float> mix = target.Length <= 4096 ? stackalloc float[target.Length] : new float[target.Length];
        mix.Clear();
        lock (_voices)
        {
            foreach (MixerVoice voice in _voices)
                if (!voice.IsOver) voice.AddTo(mix);
            _voices.RemoveAll(static voice => voice.IsOver);
        }
        for (int i = 0; i < target.Length; i++) target[i] = (short)Math.Clamp(mix[i], short.MinValue, short.MaxValue);
    }

    public void Dispose()
    {
        if (!_isOpen) return;
        _isOpen = false;
        _heard = null;
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }
}
