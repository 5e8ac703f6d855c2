namespace Figwick.Engine;

/// <summary>What can be measured of a wave that plays notes, over the four octaves from C3.</summary>
/// <param name="Cents">How far its worst note is out of tune, in hundredths of a semitone.</param>
/// <param name="Sharpness">The share of its energy above 8 kHz, as a mean of all notes: more than a little of it buzzes.</param>
public sealed record InstrumentFigures(string Wave, float Cents, float Sharpness)
{
    const float LowestNote = 130.81f, NoteLength = 1;
    const int Notes = 4 * 12 + 1;

    public static IReadOnlyList<InstrumentFigures> OfAll() =>
        [.. Enum.GetValues<Wave>().Where(static wave => wave != Engine.Wave.Noise).AsParallel().AsOrdered().Select(Measure)];

    static InstrumentFigures Measure(Wave wave)
    {
        string name = wave.ToString().ToLowerInvariant();
        SoundLayer voice = SoundLayer.ParseAll(name)[0];
        float[] pitches = [.. Enumerable.Range(0, Notes).Select(static note => LowestNote * MathF.Pow(2, note / 12f))];
        float[][] notes = [.. pitches.Select(pitch => Synthesizer.Play(voice, NoteLength, pitch))];
        return new(name, notes.Zip(pitches, CentsOff).MaxBy(Math.Abs), notes.Average(SharpnessOf));
    }

    /// <summary>Off its pitch, a tone's phase wanders against that of a true one.</summary>
    static float CentsOff(float[] sound, float pitch)
    {
        const int Waves = 24, WavesBetween = 4;
        double early = PhaseAgainst(0), late = PhaseAgainst(WavesBetween);
        double wavesMore = Math.IEEERemainder(late - early, Math.Tau) / Math.Tau;
        return (float)(1200 * Math.Log2(1 + wavesMore / WavesBetween));

        double PhaseAgainst(int first)
        {
            Complex sum = 0;
            int from = (int)(first * Synthesizer.Rate / pitch), count = (int)(Waves * Synthesizer.Rate / pitch);
            for (int i = 0; i < count; i++)
            {
                double window = 1 - Math.Cos(Math.Tau * i / count);
                sum += sound[from + i] * window * Complex.FromPolarCoordinates(1, -Math.Tau * pitch * (from + i) / Synthesizer.Rate);
            }
            return sum.Phase;
        }
    }

    internal static float SharpnessOf(float[] sound)
    {
        const float Sharp = 8000;
        // Together they cut off steeply and leave the rest as it is.
        Biquad[] filters = [.. new[] { 0.5098, 0.6013, 0.9, 2.5629 }.Select(static quality => Biquad.HighPass(Sharp, quality))];
        double all = 0, sharp = 0;
        foreach (float sample in sound)
        {
            double passed = sample;
            for (int i = 0; i < filters.Length; i++) passed = filters[i].Next(passed);
            all += sample * sample;
            sharp += passed * passed;
        }
        return all == 0 ? 0 : (float)(sharp / all);
    }
}
