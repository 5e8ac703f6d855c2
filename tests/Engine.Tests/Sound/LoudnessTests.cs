/*
 * Checks how loudness is measured, how effects are brought to one level and which mistakes are
 * named. Measure wraps the given sounds in a content folder of their own and returns the figures
 * for them, in the order in which they are written. AssertMistake builds on it for a single sound.
 */
namespace Figwick.Engine.Tests;

public sealed class LoudnessTests
{
    /// <summary>
    /// The notes take the place of {0}, through string.Format.
    /// </summary>
    const string Tune = """<Music name="tune" tempo="60" play="A"><Pattern name="A"><Track voice="sine v.1" notes="{0}" /></Pattern></Music>""";

    static IReadOnlyList<SoundFigures> Measure(string sounds)
    {
        using var content = new ContentFolder(("Audio/SFX/all.xml", $"<Sounds>{sounds}</Sounds>"));
        return SoundFigures.OfAll(content.Settings);
    }

    // The example that the standard for loudness gives.
    [Fact]
    public void A_full_tone_of_a_kilohertz_has_three_decibels_less_than_the_most()
    {
        // A sine that swings from -1 to 1 has a root mean square of 1/√2, and 20 · log10(1/√2) is
        // -3.01.
        float[] tone = [.. Enumerable.Range(0, 2 * Synthesizer.Rate).Select(i => MathF.Sin(i * 997 * MathF.Tau / Synthesizer.Rate))];
        Assert.Equal(-3.01, Loudness.OfWhole(tone), 0.1);
        Assert.Equal(-3.01, Loudness.OfPeak(tone), 0.1);
    }

    [Fact]
    public void All_effects_are_equally_loud_but_those_that_say_otherwise()
    {
        float[] loudness = [.. Measure("""
            <Sound name="drum">sine 150>50 .3s v.9</Sound>
            <Sound name="fly">saw 900 .6s v.01 hold</Sound>
            <Sound name="step" presence="Soft">noise .1s</Sound>
            """).Select(static sound => sound.Loudness)];
        // The volumes of .9 and .01 in the recipes make no difference to the result; only the soft
        // presence takes 5 off.
        Assert.Equal(loudness[0], loudness[1], 0.1);
        Assert.Equal(loudness[0] - 5, loudness[2], 0.1);
    }

    [Theory]
    [InlineData("""<Sound name="nothing">sine 400 v0</Sound>""", "is silent")]
    [InlineData("""<Sound name="spark">noise .001s a0 | sine 400 .2s v.001</Sound>""", "is too loud in places")]
    [InlineData("""<Sound name="tone">sine 400 .2s</Sound>""", null)]
    public void A_mistake_of_an_effect_is_named(string sound, string? mistake) => AssertMistake(sound, mistake);

    /// <summary>
    /// A note lasts half a second here, so 40 of them make 20 s and 80 make 40 s, which is long
    /// enough. Four rests add 2 s of silence.
    /// </summary>
    [Theory]
    [InlineData(40, "", "repeats after 20 s")]
    [InlineData(80, "", null)]
    [InlineData(80, " . . . .", "pauses before it begins again")]
    public void A_mistake_of_a_tune_is_named(int notes, string rests, string? mistake) =>
        AssertMistake(string.Format(Tune, string.Join(' ', Enumerable.Repeat("A4", notes)) + rests), mistake);

    static void AssertMistake(string sound, string? mistake)
    {
        string? found = Assert.Single(Measure(sound)).Mistake;
        if (mistake is null) Assert.Null(found);
        else Assert.StartsWith(mistake, found);
    }
}
