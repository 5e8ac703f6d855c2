/*
 * Checks the synthesizer's output by its numbers: the pitch of the instruments, the balance of
 * each wave around zero and the stress that players give to notes. The samples are rendered
 * straight from a recipe, with no game or mixer.
 */
using System.Xml.Linq;

namespace Figwick.Engine.Tests;

public sealed class SynthesizerTests
{
    [Fact]
    public void Every_instrument_is_in_tune()
    {
        Assert.All(InstrumentFigures.OfAll(), static instrument => Assert.InRange(instrument.Cents, -5, 5));
    }

    [Fact]
    public void No_instrument_begins_with_a_thump_by_swinging_to_one_side()
    {
        Assert.All(Enum.GetValues<Wave>(), static wave =>
        {
            float[] note = Synthesizer.Play(SoundLayer.ParseAll($"{wave}")[0], 0.2f, 1245);
            // The mean of a balanced wave is near zero; it may be at most .5% of the peak.
            Assert.InRange(Math.Abs(note.Average()) / note.Max(), 0, 0.005f);
        });
    }

    [Fact]
    public void Players_lean_on_the_bar_then_on_the_beat_and_on_notes_held_over_one()
    {
        SoundRecipe tune = SoundRecipe.Read(XElement.Parse("""
            <Music tempo="60"><Pattern name="A"><Track voice="sine .1s" notes="A4 A4 A4 A4 - . | A4 . . . . ." /></Pattern></Music>
            """));
        // Each step of the pattern lasts half a second, so chunk i holds step i. Step 0 opens the
        // bar, 2 falls on a beat and 1 between beats. Step 3 also begins between beats, but is
        // held over the next one and so must equal step 2.
        int[] notes = [.. tune.Render().Chunk(Synthesizer.Rate / 2).Select(static note => note.Max())];
        Assert.True(notes[0] > notes[2] * 1.1f && notes[2] > notes[1] * 1.1f);
        Assert.Equal(notes[2], notes[3], notes[2] * 0.05f);
    }
}
