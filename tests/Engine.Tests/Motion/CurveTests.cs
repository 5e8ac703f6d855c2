/*
 * Checks how a line of text becomes a curve and what values it gives between, before and after its
 * keys. A line goes through Curve.Parse, then Smooth, and is read through a channel or directly
 * with At. Lines with a slip must fail in Parse already.
 */
namespace Figwick.Engine.Tests;

public sealed class CurveTests
{
    /// <summary>
    /// Without a word between keys the curve is smooth. In the first case the slope is 0 at the
    /// start and 10 at the second key, which gives 5 - 10 / 8 = 3.75 halfway. A word such as "hold"
    /// rules the stretch up to the key that follows it.
    /// </summary>
    [Theory]
    [InlineData("Arm turn.x 0:0 1:10 2:20 3:20", 1, 0.5f, 3.75f)]
    [InlineData("Arm turn.x 0:0 1:10 2:20 3:20", 1, 2.5f, 20)]
    [InlineData("Arm turn.x 0:0 1:10 2:20 3:20", 1, 9, 20)]
    [InlineData("Arm turn.x 0.5:7 linear 1:10 hold 2:20", 1, 0.2f, 7)]
    [InlineData("Arm turn.x 0.5:7 linear 1:10 hold 2:20", 1, 0.75f, 8.5f)]
    [InlineData("Arm turn.x 0.5:7 linear 1:10 hold 2:20", 1, 1.99f, 10)]
    [InlineData("Arm turn.x outQuad 0:0 1:8 linear 2:0", 1, 0.5f, 6)]
    [InlineData("-Arm +at 0:1,2,3 1:1,2,3", 3, 0.5f, -3)]
    public void A_line_tells_how_a_property_moves(string line, int part, float time, float expected)
    {
        Curve curve = Curve.Parse(line);
        curve.Smooth(loops: false, curve.LastKey);
        Channel channel = Assert.Single(curve.Channels((_, _) => 0));
        Vector4 value = channel.Apply(default, default, time);
        Assert.Equal(expected, value[part - 1], 1e-3f);
    }

    [Fact]
    public void A_loop_goes_through_its_seam_without_a_jerk()
    {
        Curve curve = Curve.Parse("Wheel turn.z 0:0 1:360");
        curve.Smooth(loops: true, 1);
        // Both ends take the slope across the seam, which makes an even turn. With flat ends it
        // would be 56.25 here.
        Assert.Equal(90, curve.At(0.25f).X, 1e-3f);
    }

    [Theory]
    [InlineData("Arm turn.x")]
    [InlineData("Arm turn.x 0:1 quickly 1:2")]
    [InlineData("Arm turn.x 1:1 0.5:2")]
    [InlineData("Arm turn.x 0;1")]
    public void A_slip_is_told(string line) => Assert.Throws<FormatException>(() => Curve.Parse(line));
}
