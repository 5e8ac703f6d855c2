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
    internal static void Add(float[] target, float[] tone, float start)
    {
        int at = (int)(start * Rate) % target.Length;
        foreach (float value in tone)
        {
            target[at] += value;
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
        float _phase, _low1, _low2, _high;
        uint _noise = 0x9E3779B9;
        Resonator _formant1, _formant2;
        readonly float[]? _string = layer.Wave == Wave.Pluck ? PluckedString(firstPitch) : null;

        internal float Next(float pitch, float part, int i)
        {
            if (layer.VibratoRate > 0)
                pitch *= MathF.Pow(2, MathF.Sin(i * layer.VibratoRate * MathF.Tau / Rate) * layer.VibratoDepth / 12);
            _phase += pitch / Rate;
            _phase -= MathF.Floor(_phase);
            return Filter(Shape(part, i), part);
        }

        float Shape(float part, int i) => layer.Wave switch
        {
            Wave.Sine => MathF.Sin(_phase * MathF.Tau),
            Wave.Triangle => 4 * MathF.Abs(_phase - 0.5f) - 1,
            Wave.Square => _phase < 0.5f ? 0.7f : -0.7f,
            Wave.Pulse => _phase < 0.25f ? 0.8f : -0.4f,
            Wave.Saw => 1 - 2 * _phase,
            Wave.Bell => MathF.Sin(_phase * MathF.Tau + MathF.Sin(_phase * MathF.Tau * 3.5f) * 2.5f * (1 - part)),
            Wave.Pluck => Pluck(i),
            Wave.Voice => Speak(part),
            _ => Noise(),
        };

        float Noise()
        {
            _noise ^= _noise << 13;
            _noise ^= _noise >> 17;
            _noise ^= _noise << 5;
            return _noise / (float)uint.MaxValue * 2 - 1;
        }

        static float[] PluckedString(float pitch)
        {
            var noise = new State(new SoundLayer(), pitch);
            var samples = new float[Math.Max(2, (int)(Rate / pitch))];
            for (int i = 0; i < samples.Length; i++) samples[i] = noise.Noise();
            return samples;
        }

        readonly float Pluck(int i)
        {
            int at = i % _string!.Length;
            float now = _string[at];
            _string[at] = (now + _string[(at + 1) % _string.Length]) * 0.498f;
            return now;
        }

        /// <summary>A buzz through two resonances that the vowel sets, as in a throat. Toys talk like this.</summary>
        float Speak(float part)
        {
            Vector2 vowel = Vector2.Lerp(layer.VowelFrom, layer.VowelTo, part) * 1.25f;
            float buzz = 1 - 2 * _phase + Noise() * 0.06f;
            return _formant1.Next(buzz, vowel.X) * 0.9f + _formant2.Next(buzz, vowel.Y) * 0.6f;
        }

        float Filter(float value, float part)
        {
            if (layer.LowPass is { } low)
            {
                float share = 1 - MathF.Exp(-MathF.Tau * low.At(part) / Rate);
                _low1 += (value - _low1) * share;
                _low2 += (_low1 - _low2) * share;
                value = _low2;
            }
            if (layer.HighPass is { } high)
            {
                _high += (value - _high) * (1 - MathF.Exp(-MathF.Tau * high.At(part) / Rate));
                value -= _high;
            }
            return value;
        }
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
