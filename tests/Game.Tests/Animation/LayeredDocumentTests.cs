/*
 * Checks how LayeredDataParser turns the text of a document into compositions, layers and frames,
 * and how LayeredAnimationBuilder bakes parents into their children. The documents come from the
 * Documents helpers. Parsing also turns y upside down and marks what differs from the frame
 * before.
 */
using System.Numerics;
using Figwick.Animation;
using static Figwick.Game.Tests.Animation.Documents;

namespace Figwick.Game.Tests.Animation;

public sealed class LayeredDocumentTests
{
    [Fact]
    public void A_document_becomes_layers_whose_frames_know_what_has_changed()
    {
        string layer = Layer(3, [Key(10, 20, opacity: 50), Key(10, 20, opacity: 50), Key(10, 20, opacity: 0)], parent: "1",
            times: "inPoint='1.25' outPoint='4.5'");
        LayeredAnimationDataNew data = LayeredDataParser.ParseAnimationData(Text(10, 0.5, layer, Layer(1, [])));

        // Durations are in seconds: 10 · .5 = 5, and 4 · .5 = 2 for the sub-composition.
        Assert.Equal((5, 2), (data.composition.duration, data.GetCompositionById(7)!.duration));
        // A layer stands at its own index, whatever its order in the text, and gaps are null.
        Assert.Equal([null, 1, null, 3], data.composition.layers.Select(one => one?.index));
        LayeredLayer read = data.composition.GetLayer(3)!;
        // With frames of .5 s, 1.25 s falls into frame 2, and 4.5 s gives 10 as the out frame.
        Assert.Equal(("wheel", 1, 2, 10), (read.sourceNoExt, read.parent, read.inFrame, read.outFrame));
        LayeredFrame first = read.frames[0];
        Assert.Equal((new Vector3(10, -20, 0), Vector3.One, 0.5f), (first.positionScene, first.scale, first.opacity));
        // The third frame differs by its opacity alone, which at 0 also makes it invisible.
        Assert.Equal([false, true, false], read.frames.Select(frame => frame.isNothingChanged));
        Assert.True(read.frames[2] is { isVisible: false, isVisibilityChanged: true, isPositionChanged: false });
    }

    /// <summary>
    /// Each pair spoils one thing in a sound document: a missing section, an unknown blending, a
    /// layer without an index, a value that is no number.
    /// </summary>
    [Theory]
    [InlineData("sub_items", "others")]
    [InlineData("NORMAL", "MULTIPLY")]
    [InlineData("index='1'", "")]
    [InlineData("val=\"100\"", "val=\"full\"")]
    public void A_broken_document_is_refused(string sound, string broken) =>
        Assert.Throws<FormatException>(() => LayeredDataParser.ParseAnimationData(Text(1, 1, Layer(1, [Key()])).Replace(sound, broken)));

    [Fact]
    public void Baking_gives_children_the_places_and_turns_that_they_had_through_their_parents()
    {
        string child = Layer(1, [Key(10), Key(10)], parent: "2");
        string parent = Layer(2, [Key(100, 50, turn: 90), Key(500, 500)], times: "inPoint='0' outPoint='1'");
        LayeredCompositionNew composition = LayeredDataParser.ParseAnimationData(Text(3, 1, child, parent)).composition;
        new LayeredAnimationBuilder().Init(composition);

        LayeredLayer baked = composition.GetLayer(1)!;
        // A parent of 0 means none; -270 is the same turn as the parent's 90.
        Assert.Equal((0, -270), (baked.parent, baked.frames[0].rotation));
        // The parent stands at (100, -50). Its quarter turn makes the child's 10 to the right into
        // 10 down, hence -60.
        Assert.True(LayeredFrame.V3Equal(new(100, -60, 0), baked.frames[0].positionScene));
        // The parent has left by then, and keeps its last pose.
        Assert.True(baked.frames[1].isNothingChanged);
    }
}
