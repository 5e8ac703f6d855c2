namespace Figwick.Engine;

/// <summary>
/// How loud a sound seems, after ITU-R BS.1770: in LUFS, decibels below the loudest that samples can hold. Ears hear high tones
/// better than low ones, so it is filtered first. Its power is taken in blocks of 0.2 s, about as long as an ear gathers it: half of
/// the standard's, which is meant for broadcasts and would take a short stroke for a soft one.
/// </summary>
static class Loudness
{
    const int Block = Synthesizer.Rate / 5, BlocksOverlapping = 4;
    const float Silence = -70, Gate = -10;

    /// <summary>Of a tune: the mean of all but its rests.</summary>
    internal static float OfWhole(ReadOnlySpan<float> sound)
    {
        double[] powers = [.. PowersOf(sound).Where(static power => Decibels(power) > Silence)];
        double gate = powers.DefaultIfEmpty().Average() * Math.Pow(10, Gate / 10);
        return Decibels(powers.Where(power => power > gate).DefaultIfEmpty().Average());
    }

    /// <summary>Of an effect: its loudest moment.</summary>
    internal static float OfPeak(ReadOnlySpan<float> sound) => Decibels(PowersOf(sound).Max());

    static float Decibels(double power) => (float)(-0.691 + 10 * Math.Log10(power));

    static List<double> PowersOf(ReadOnlySpan<float> sound)
    {
        const int Step = Block / BlocksOverlapping;
        // The standard's filters for this rate: what the head lifts, then what the ear hardly hears of a rumble.
        var head = new Biquad(1.53084123, -2.650979995, 1.16907908, -1.663655113, 0.7125954281);
        var ear = new Biquad(1, -2, 1, -1.989169674, 0.9891990358);
        var steps = new double[Math.Max(BlocksOverlapping, (sound.Length + Step - 1) / Step)];
        for (int i = 0; i < sound.Length; i++)
        {
            double heard = ear.Next(head.Next(sound[i]));
            steps[i / Step] += heard * heard / Block;
        }
        var powers = new List<double>();
        for (int i = BlocksOverlapping; i <= steps.Length; i++) powers.Add(steps[(i - BlocksOverlapping)..i].Sum());
        return powers;
    }
}
