/*
 * Plays 600 deeds with each of two seeds, and demands a purchase so that the ownership check had
 * something to look at.
 */
namespace Figwick.Game.Tests.Monkeys;

public sealed class PaintMonkeyTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nothing_that_a_hand_does_breaks_the_workshop(int seed)
    {
        var monkey = new PaintMonkey(seed);
        monkey.Play(deeds: 600);
        Assert.NotEqual(0, monkey.ColorsBought);
    }
}
