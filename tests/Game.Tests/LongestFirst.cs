using Figwick.Game.Tests.Battle;
using Figwick.Game.Tests.City;
using Figwick.Game.Tests.Economy;
using Figwick.Game.Tests.Modes;
using Figwick.Game.Tests.Story;
using Figwick.Game.Tests.Tutorial;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Figwick.Game.Tests.LongestFirst", "Figwick.Game.Tests")]

namespace Figwick.Game.Tests;

/// <summary>
/// xunit starts the classes of tests in an order that it rolls anew each time. Some take minutes: begun last, they would run on alone
/// on a machine that has nothing else to do.
/// </summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] _longest =
    [
        TestWindow.Tests, NameOf<PlaythroughTests.InOneSitting>(), NameOf<PlaythroughTests.WithRestarts>(),
        NameOf<PlaythroughTests.OfAFoolUnderTheBed>(), NameOf<PlaythroughTests.OfAFoolOnTheShelf>(), NameOf<FirstHourTests>(),
        NameOf<PlaythroughTests.OfALaterStory>(), NameOf<SetPieceTests>(), NameOf<FigureEffectTests>(), NameOf<AccessoryTests>(),
        NameOf<AbilityTests>(), NameOf<AuthoredTournamentTests>(), NameOf<FlashSaleTests>(), NameOf<ShopCheckoutTests>(),
    ];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderBy(static tests => (uint)Array.IndexOf(_longest, tests.DisplayName));

    /// <summary>As xunit calls the tests of a class that belongs to no collection.</summary>
    static string NameOf<T>() => $"Test collection for {typeof(T).FullName}";
}
