namespace Figwick.Game.Tests.Monkeys;

/// <summary><c>-e MONKEY_SEEDS=50</c> plays that many sales, and <c>-e MONKEY_SEED=17</c> begins with that seed.</summary>
public sealed class SaleMonkeyTests
{
    [Fact]
    public void Nothing_gets_in_the_way_of_a_sale_and_nothing_of_it_is_left_standing() => Assert.All(
        Enumerable.Range(RandomHand.Setting("MONKEY_SEED") ?? 0, RandomHand.Setting("MONKEY_SEEDS") ?? 2),
        seed => new SaleMonkey(seed).Play());
}
