using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

// Where the player gets the coins for something that it must buy. One who doesn't really fight is simply given them.
sealed partial class StoryPlayer
{
    /// <summary>The price of what it couldn't pay last. It earns that before anything else, until the shops have new stock.</summary>
    int _price;
    int _dayOfPrice;
    /// <summary>Coins that it has tried to pick up in vain: they lie close to a street, but behind its gate.</summary>
    readonly HashSet<CityCoin> _outOfReach = [];

    /// <summary>False when the player has to earn the price first, and come back.</summary>
    bool CanPay(int price)
    {
        if (!EarnsAll) Player.AddCurrency(Math.Max(0, price - Player.currency));
        bool canPay = Player.currency >= price;
        (_price, _dayOfPrice) = (canPay ? 0 : price, Communicator.Today);
        return canPay;
    }

    IEnumerable<Errand> Earnings()
    {
        if (Player.currency >= _price || _dayOfPrice != Communicator.Today) yield break;
        if (CoinsWithinReach().MinBy(Distance) is { } coin) yield return new("pick up a coin", () => PickUp(coin));
        foreach (Errand fight in Practice(one => one.battleConfig.coinReward)) yield return fight;
        // Whoever has something to ask first fights only then.
        foreach (Errand offer in Offers()) yield return offer;
        yield return new("wait for new coins", WaitHalfADay);
    }

    IEnumerable<CityCoin> CoinsWithinReach()
    {
        List<PathNode> reachable = City.cityCharacter.GetReachableNodes();
        return SceneObject.FindComponents<CityCoin>(inactiveToo: false).Except(_outOfReach).Where(coin =>
            coin is { IsActiveAndEnabled: true, collected: false, currencyType: CurrencyType.Coins } && reachable.Contains(NodeAt(coin)));
    }

    void PickUp(CityCoin coin)
    {
        City.cityCharacter.MoveToTappedPoint(coin.Object.Position);
        _game.RunUntil(() => !City.cityCharacter.IsMoving, LongestWalk);
        if (coin && !coin.collected) _outOfReach.Add(coin);
    }
}
