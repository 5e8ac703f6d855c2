using System.Collections.Concurrent;
using Figwick.Core;
using Xunit.Abstractions;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// <c>dotnet test -c Release --filter ShopMonkey -e MONKEY_SEEDS=50</c> sends that many monkeys into each shop, and
/// <c>-e MONKEY_SEED=17</c> begins with that seed.
/// </summary>
public sealed class ShopMonkeyTests(ITestOutputHelper output)
{
    const int Deeds = 300;

    [Fact]
    public void In_no_shop_does_anything_fail_or_lock_and_what_is_paid_is_what_was_got()
    {
        List<int> shops;
        using (new GameDriver(typeof(GameManager).Assembly)) shops = GameManager.instance.shopDatabase.shops.ConvertAll(shop => shop.uid);
        IEnumerable<int> seeds = Enumerable.Range(RandomHand.Setting("MONKEY_SEED") ?? 0, RandomHand.Setting("MONKEY_SEEDS") ?? 1);
        ConcurrentBag<string> failures = [];
        ConcurrentDictionary<int, int> bought = [];
        var visits = seeds.SelectMany(seed => shops.Select(shop => (Shop: shop, Seed: seed)));
        Parallel.ForEach(visits, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, visit =>
        {
            var monkey = new ShopMonkey(visit.Shop, visit.Seed);
            if (Record.Exception(() => monkey.Play(Deeds)) is { } failure) failures.Add($"Shop {visit.Shop}: {failure.Message}");
            bought.AddOrUpdate(visit.Shop, monkey.Bought, (_, sum) => sum + monkey.Bought);
        });
        output.WriteLine($"Bought, by shop: {string.Join(", ", bought.OrderBy(shop => shop.Key))}");
        Assert.True(failures.IsEmpty, string.Join("\n\n", failures));
        // If nothing was bought, the monkeys have checked nothing.
        Assert.All(shops, shop => Assert.True(bought[shop] > 0, $"Nothing was bought in shop {shop}"));
    }
}
