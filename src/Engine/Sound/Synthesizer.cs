namespace Figwick.Engine;

/// <summary>Turns recipe layers into samples.</summary>
static class Synthesizer
{
    internal const int Rate = 44100;

    /// <param name="pitch">In place of the layer's own.</param>
    internal static float[] Play(SoundLayer layer, float length, float? pitch = null)
    {
        var tone = new float[(int)(length * Rate)];
        IReadOnlyList<Slide> pitches = pitch is { } one ? [new Slide(one, one)] : layer.Pitches ?? [new Slide(440, 440)];
        var state = new State(layer, pitches[0].From);
        for (int i = 0; i < tone.Length; i++)
        {
            float part = i / (float)tone.Length;
            tone[i] = state.Next(PitchAt(pitches, part), part, i) * Envelope(layer, i, tone.Length) * layer.Volume;
        }
        return tone;
    }

    /// <summary>
    /// What runs over the end comes in again at the beginning, so that music loops without a seam; effects are long enough for it
    /// not to happen.
    /// </summary>
    /// <param name="start">In seconds.</param>
    internal static void Add(float[] target, float[] tone, float start, float strength = 1)
    {
        int at = (int)(start * Rate) % target.Length;
        foreach (float value in tone)
        {
            target[at] += value * strength;
            if (++at == target.Length) at = 0;
        }
    }

    static float PitchAt(IReadOnlyList<Slide> pitches, float part)
    {
        float at = part * pitches.Count;
        int step = (int)at;
        return pitches[step].At(at - step);
    }

    static float Envelope(SoundLayer layer, int i, int count)
    {
        float attack = layer.Attack * Rate;
        float rise = i < attack ? i / attack : 1;
        float part = i / (float)count;
        float fall = layer.Holds ? Math.Min(1, (1 - part) * 8) : (1 - part) * MathF.Exp(-3 * part);
        return rise * fall;
    }

    internal static short[] ToSamples(float[] sound, float decibelsMore)
    {
        var samples = new short[sound.Length];
        float scale = MathF.Pow(10, decibelsMore / 20) * short.MaxValue;
        for (int i = 0; i < sound.Length; i++) samples[i] = (short)Math.Clamp(sound[i] * scale, short.MinValue, short.MaxValue);
        return samples;
    }

    internal static void AddEcho(float[] target, float delay, float share)
    {
        int distance = (int)(delay * Rate);
        for (int i = distance; i < target.Length; i++) target[i] += target[i - distance] * share;
    }

    struct State(SoundLayer layer, float firstPitch)
    {
        /// <summary>The pitch of a bell's overtone is no whole multiple of the bell's own.</summary>
        const float BellOvertone = 3.5f, BellBrightness = 1.2f;
        const int StepOfCutoff = 16;

        float _phase, _overtonePhase, _low1, _low2, _lowShare, _high, _highShare;
        Noise _noise = new();
        Resonator _formant1, _formant2;
        PluckedString _string = layer.Wave == Wave.Pluck ? new(firstPitch) : default;

        internal float Next(float pitch, float part, int i)
        {
            if (layer.VibratoRate > 0)
                pitch *= MathF.Pow(2, MathF.Sin(i * layer.VibratoRate * MathF.Tau / Rate) * layer.VibratoDepth / 12);
            _phase += pitch / Rate;
            _phase -= MathF.Floor(_phase);
            _overtonePhase += pitch * BellOvertone / Rate;
            _overtonePhase -= MathF.Floor(_overtonePhase);
            return Filter(Shape(pitch, part), part, i);
        }

        float Shape(float pitch, float part) => layer.Wave switch
        {
            Wave.Sine => MathF.Sin(_phase * MathF.Tau),
            Wave.Triangle => 4 * MathF.Abs(_phase - 0.5f) - 1,
            Wave.Square => (_phase < 0.5f ? 0.7f : -0.7f) + 0.7f * (PolyBlep(0, pitch) - PolyBlep(0.5f, pitch)),
            Wave.Pulse => (_phase < 0.25f ? 0.9f : -0.3f) + 0.6f * (PolyBlep(0, pitch) - PolyBlep(0.25f, pitch)),
            Wave.Saw => Saw(pitch),
            Wave.Bell => MathF.Sin(_phase * MathF.Tau + MathF.Sin(_overtonePhase * MathF.Tau) * BellBrightness * (1 - part) * (1 - part)),
            Wave.Pluck => _string.Next(pitch),
            Wave.Voice => Speak(pitch, part),
            _ => _noise.Next(),
        };

        float Saw(float pitch) => 1 - 2 * _phase + PolyBlep(0, pitch);

        /// <summary>
        /// What to add where a wave jumps from -1 to 1, so that it takes two samples over it. A jump has overtones without end, and those
        /// that samples can't hold come back as tones in no harmony with the note (aliasing).
        /// </summary>
        /// <param name="jump">The phase at which it jumps.</param>
        readonly float PolyBlep(float jump, float pitch)
        {
            float wavesSince = _phase - jump;
            float samplesSince = (wavesSince - MathF.Round(wavesSince)) * Rate / pitch, nearness = 1 - Math.Abs(samplesSince);
            if (nearness <= 0) return 0;
            return samplesSince < 0 ? nearness * nearness : -nearness * nearness;
        }

        /// <summary>A buzz through two resonances that the vowel sets, as in a throat. Toys talk like this.</summary>
        float Speak(float pitch, float part)
        {
            Vector2 vowel = Vector2.Lerp(layer.VowelFrom, layer.VowelTo, part) * 1.25f;
            float buzz = Saw(pitch) + _noise.Next() * 0.06f;
            return _formant1.Next(buzz, vowel.X) * 0.9f + _formant2.Next(buzz, vowel.Y) * 0.6f;
        }

        float Filter(float value, float part, int i)
        {
            // Nobody hears a cut-off move in steps this small, and to work it out for each sample would take longer than the tone.
            if (i % StepOfCutoff == 0) (_lowShare, _highShare) = (ShareBelow(layer.LowPass, part), ShareBelow(layer.HighPass, part));
            if (layer.LowPass is not null)
            {
                _low1 += (value - _low1) * _lowShare;
                _low2 += (_low1 - _low2) * _lowShare;
                value = _low2;
            }
            if (layer.HighPass is not null)
            {
                _high += (value - _high) * _highShare;
                value -= _high;
            }
            return value;
        }

        static float ShareBelow(Slide? cutoff, float part) =>
            cutoff is { } slide ? 1 - MathF.Exp(-MathF.Tau * slide.At(part) / Rate) : 0;
    }

    struct Noise()
    {
        uint _state = 0x9E3779B9;

        internal float Next()
        {
            _state ^= _state << 13;
            _state ^= _state >> 17;
            _state ^= _state << 5;
            return _state / (float)uint.MaxValue * 2 - 1;
        }
    }

    /// <summary>
    /// After Karplus and Strong: one wave of a string, which goes round and is worn smoother each time. It has a whole number of samples,
    /// so it is read at the speed that brings it in tune.
    /// </summary>
    struct PluckedString
    {
        const float Kept = 0.996f;

        readonly float[] _wave;
        int _at;
        float _beyond;

        internal PluckedString(float pitch)
        {
            _wave = new float[Math.Max(2, (int)(Rate / pitch))];
            var noise = new Noise();
            for (int i = 0; i < _wave.Length; i++) _wave[i] = 0.7f - 1.4f * i / _wave.Length + noise.Next() * 0.3f;
            // Noise this short leans to one side, and each note would begin with a thump.
            float middle = _wave.Average();
            for (int i = 0; i < _wave.Length; i++) _wave[i] -= middle;
        }

        internal float Next(float pitch)
        {
            // A sample becomes the mean of itself and the next one, so that each round is half a sample shorter than the wave.
            _beyond += pitch * (_wave.Length - 0.5f) / Rate;
            for (; _beyond >= 1; _beyond--)
            {
                _wave[_at] = float.Lerp(_wave[_at], _wave[After(_at)], 0.5f) * Kept;
                _at = After(_at);
            }
            return float.Lerp(_wave[_at], _wave[After(_at)], _beyond);
        }

        readonly int After(int at) => at + 1 == _wave.Length ? 0 : at + 1;
    }

    struct Resonator
    {
        float _low, _band;

        internal float Next(float value, float frequency)
        {
            float f = 2 * MathF.Sin(MathF.PI * Math.Min(frequency, Rate / 6f) / Rate);
            _low += f * _band;
            _band += f * (value - _low - _band * 0.18f);
            return _band * 0.35f;
        }
    }
}
