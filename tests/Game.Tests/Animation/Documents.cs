/*
 * Builds layered animation documents as text, from the inside out: Key makes a keyframe, Layer
 * wraps keys, and Text wraps layers and adds a sub-composition with the id 7. OneSecond puts them
 * together into an animation ready for a clip, with layers numbered from 1.
 */
using Figwick.Animation;

namespace Figwick.Game.Tests.Animation;

/// <summary>Writes small documents. All layers show the pinwheel's wheel.</summary>
static class Documents
{
    /// <summary>
    /// Invariant, so that fractions are written with a point on any machine. The duration follows
    /// from the frames: 30 frames of 1/30 s make 1 s.
    /// </summary>
    public static string Text(int frames, double frameDuration, params string[] layers) => FormattableString.Invariant($"""
        <layered_animation_doc>
          <meta frameDuration="{frameDuration}" totalFrames="{frames}" duration="{frames * frameDuration}" />
          <composition id="1" w="200" h="300"><meta totalFrames="{frames}" />{string.Concat(layers)}</composition>
          <sub_items><composition id="7" w="1" h="1"><meta totalFrames="4" /></composition></sub_items>
        </layered_animation_doc>
        """);

    /// <summary>
    /// Times are in seconds, not frames.
    /// </summary>
    public static string Layer(int index, IEnumerable<string> keys, string parent = "none", string times = "inPoint='0' outPoint='9'") =>
        $"<layer type='Footage' source='wheel.png' name='a' index='{index}' parent='{parent}' w='9' h='9' blending='NORMAL' {times}>"
        + string.Concat(keys) + "</layer>";

    /// <summary>
    /// The keys all say frame 0; their order in the layer tells the frame.
    /// </summary>
    public static string Key(int x = 0, int y = 0, int turn = 0, int opacity = 100, int pivotX = 0, int pivotY = 0) => $"""
        <keyframe frame="0"><source>
          <property name="Position" x="{x}" y="{y}" z="0" /><property name="Anchor Point" x="{pivotX}" y="{pivotY}" z="0" />
          <property name="Scale" x="100" y="100" z="100" />
          <property name="Rotation" val="{turn}" /><property name="Opacity" val="{opacity}" />
        </source></keyframe>
        """;

    /// <summary>An animation of 30 frames. In each its layers stand a pixel further to the right.</summary>
    public static LayeredAnimation OneSecond(int layers = 1) => new LayeredDocument
    {
        document = Text(30, 1 / 30.0, [.. Enumerable.Range(1, layers).Select(i => Layer(i, Enumerable.Range(0, 30).Select(x => Key(x))))]),
    };
}
