using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Modes;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

/// <summary>Sees to it that a mission's pay comes in the frame in which it is collected, all of it, and at no other time.</summary>
sealed class Ledger
{
    const string Coins = "coins", Tokens = "tokens", Figures = "figures", Repaints = "repaints";

    Dictionary<string, int>? _held;
    (int, int, int, int, int, int) _total;
    HashSet<int> _collected = [];
    bool _wasInCity;
    /// <summary>In a shop or in the tower, where coins and figures come and go by themselves.</summary>
    bool _wasTrading;

    /// <summary>The player is after something that gives by itself, such as a glint.</summary>
    public bool ExpectsGifts { get; set; }

    static Player Player => Player.instance;

    /// <summary>It opens with the first <see cref="CheckRestart"/>.</summary>
    public void CheckFrame()
    {
        if (_held is null) return;
        // A battle pays coins of its own.
        _wasTrading = ShopController.instance || VorlanTowerController.instance;
        Compare(mayGainCoins: !_wasInCity || !CityController.instance);
        _wasInCity = CityController.instance;
    }

    public void CheckRestart()
    {
        Dictionary<string, int> now = Count();
        foreach ((string what, int before) in _held ?? [])
            Assert.True(now.GetValueOrDefault(what) >= before || _wasTrading && what is Coins or Figures, $"A restart has lost {what}");
        Assert.All(_collected, uid => Assert.True(Player.HasMissionCompleted(uid), $"A restart has forgotten that mission {uid} was paid"));
        Compare(mayGainCoins: !_wasInCity);
    }

    void Compare(bool mayGainCoins)
    {
        // Cheap, as nothing changes in most frames.
        (int, int, int, int, int, int) total = (
            Player.currency, Player.rainbowCurrency, Player.characters.Count, Player.completedMissions.Count,
            Player.inventory.Sum(static stack => stack.count) + Player.accessories.Count, Player.freeRepaintSlots.Sum(static slot => slot.count));
        if (total == _total && _held is not null) return;
        _total = total;
        (Dictionary<string, int>? before, _held) = (_held, Count());
        // Daily missions are forgotten, and come again under the same uid.
        Mission[] paid = [.. GameManager.instance.communicatorDatabase.missions
            .Where(one => Player.HasMissionCompleted(one.uid) && _collected.Add(one.uid))];
        if (before is null) return;
        Dictionary<string, int> due = Sum(paid.SelectMany(PayOf));
        bool isGivenByTalk = DialogueTree.instance?.conversation?.ItemsFor(CityCharacter.characterType)
            .Exists(static item => item.type == ConversationItemType.Reward) == true;
        // The last win of a tournament pays at once. A door that was tapped for something else may meanwhile lead into one.
        bool isInFinal = TournamentTracker.isTournamentActive && TournamentTracker.currentRoundIndex <= 0;
        bool hasSurprises = ExpectsGifts || _wasTrading || isGivenByTalk || isInFinal
            || paid.Any(mission => mission.riddleEggReward is not null);
        foreach (string what in _held.Keys.Union(due.Keys))
        {
            (int gain, int owed) = (_held.GetValueOrDefault(what) - before.GetValueOrDefault(what), due.GetValueOrDefault(what));
            // Nobody has an accessory twice, and a shop may have sold it before.
            if (before.ContainsKey(what) && paid.Any(mission => $"item {mission.accessoryReward}" == what)) owed = 0;
            // At the till the price may be paid in the same frame, so the gain in coins can't be checked.
            if (_wasTrading && what == Coins) continue;
            bool isRight = hasSurprises || what == Coins && mayGainCoins ? gain >= owed || owed == 0 : Math.Max(0, gain) == owed;
            Assert.True(isRight, $"Gained {gain} {what} where {owed} were due for [{string.Join(", ", paid.Select(mission => mission.Name))}]");
        }
    }

    static IEnumerable<(string, int)> PayOf(Mission mission) =>
    [
        (Coins, Math.Max(0, mission.coinReward - SpentOn(mission))), (Tokens, mission.rainbowCoinReward), (Figures, mission.characterRewards.Count),
        (Repaints, mission.repaintReward is null ? 0 : 1),
        .. new[] { mission.modChipReward, mission.accessoryReward, mission.questItemReward }
            .Where(uid => uid >= 0).Select(uid => ($"item {uid}", 1)),
    ];

    /// <summary>Coins that leave in the very frame in which the mission pays: by post, or as a bribe.</summary>
    static int SpentOn(Mission mission)
    {
        if (!mission.autoCollect) return 0;
        IEnumerable<ConversationItem> bribes = DialogueTree.instance?.conversation?.ItemsFor(CityCharacter.characterType)
            .Where(item => item.bribeCompletesMissionUid == mission.uid && item.bribeCurrencyType == CurrencyType.Coins) ?? [];
        return bribes.Sum(item => item.bribeAmount) + (mission.mailboxConfig?.deliveries ?? [])
            .Where(thing => thing is { type: PlayerRewardType.Currency, currencyType: CurrencyType.Coins }).Sum(thing => thing.amount);
    }

    static Dictionary<string, int> Count() => Sum(
    [
        (Coins, Player.currency), (Tokens, Player.rainbowCurrency), (Figures, Player.characters.Count),
        (Repaints, Player.freeRepaintSlots.Sum(slot => slot.count)),
        .. Player.inventory.Select(stack => ($"item {stack.item.uid}", stack.count)),
        .. Player.accessories.Select(uid => ($"item {uid}", 1)),
    ]);

    static Dictionary<string, int> Sum(IEnumerable<(string What, int Amount)> all) =>
        all.GroupBy(one => one.What).ToDictionary(same => same.Key, same => same.Sum(one => one.Amount));
}
