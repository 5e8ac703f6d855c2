namespace Figwick.Engine.Tests;

public sealed class SynthesizerTests
{
    [Fact]
    public void Every_instrument_is_in_tune()
    {
        Assert.All(InstrumentFigures.OfAll(), static instrument => Assert.InRange(instrument.Cents, -5, 5));
    }
}
