namespace Figwick.Engine;

/// <summary>What can be measured of a sound, for those who write it without hearing it in its place.</summary>
/// <param name="Loudness">In LUFS; of a tune as a whole, of an effect in its loudest moment.</param>
/// <param name="Peak">Its highest sample: 1 is the most that one can hold.</param>
/// <param name="Seam">The jump from its end to its beginning, against the largest within it: above 1 it clicks.</param>
/// <param name="Pause">The silence around its seam, in seconds.</param>
/// <param name="Sharpness">The share of its energy above 8 kHz.</param>
public sealed record SoundFigures(
    string Path, bool IsMusic, float Seconds, float Loudness, float Peak, float Seam, float Pause, float Sharpness)
{
    const float ShortestTune = 30, LongestPause = 1.5f, Silence = 0.001f;

    SoundRecipe? Recipe { get; init; }

    /// <summary>Null for effects. It takes as long as all the rest, so it is measured only for those who ask.</summary>
    public TuneBalance? MeasureBalance() => (Recipe as MusicRecipe)?.MeasureBalance();

    public string? Mistake
    {
        get
        {
            if (Peak <= Silence) return "is silent";
            if (Peak >= 1) return "is too loud in places for the loudness that it has as a whole";
            if (Seam > 1) return "ends with a click";
            if (IsMusic && Seconds < ShortestTune) return $"repeats after {Seconds:0} s; nobody likes to hear that for minutes";
            if (IsMusic && Pause > LongestPause) return "pauses before it begins again";
            return null;
        }
    }

    /// <summary>All below content/Audio, in the order of their sheets.</summary>
    public static IReadOnlyList<SoundFigures> OfAll(WorldSettings settings)
    {
        using var world = new World(settings);
        return [.. world.Resources.Sounds.ReadAll().AsParallel().AsOrdered().Select(static sound => Measure(sound.Path, sound.Recipe))];
    }

    static SoundFigures Measure(string path, SoundRecipe recipe)
    {
        float[] sound = [.. recipe.Render().Select(static sample => sample / (float)short.MaxValue)];
        bool isMusic = recipe is MusicRecipe;
        int first = Array.FindIndex(sound, IsHeard), last = Array.FindLastIndex(sound, IsHeard);
        return new(path, isMusic, recipe.Length, isMusic ? Engine.Loudness.OfWhole(sound) : Engine.Loudness.OfPeak(sound),
            sound.Max(Math.Abs), SeamOf(sound), (first + sound.Length - 1 - last) / (float)Synthesizer.Rate,
            InstrumentFigures.SharpnessOf(sound))
        {
            Recipe = recipe,
        };

        static bool IsHeard(float sample) => Math.Abs(sample) > Silence;
    }

    /// <summary>Ears notice a jump in height and one in slope.</summary>
    static float SeamOf(float[] sound)
    {
        float highest = 0, sharpest = 0;
        for (int i = 2; i < sound.Length; i++)
        {
            highest = Math.Max(highest, Math.Abs(sound[i] - sound[i - 1]));
            sharpest = Math.Max(sharpest, Bend(sound[i - 2], sound[i - 1], sound[i]));
        }
        float bend = Math.Max(Bend(sound[^2], sound[^1], sound[0]), Bend(sound[^1], sound[0], sound[1]));
        return Math.Max(Math.Abs(sound[0] - sound[^1]) / highest, bend / sharpest);

        static float Bend(float before, float at, float after) => Math.Abs(after - 2 * at + before);
    }
}
