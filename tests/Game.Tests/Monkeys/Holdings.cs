/*
 * Flattens the living player into named amounts, so that two moments can be compared without
 * knowing what the names mean. OfPlayer fills the dictionary through the Add overloads and
 * AddEach, and FindLoss looks up each earlier name in the later snapshot. A name missing there
 * counts as 0, while gains and new names are ignored. The amounts are plain numbers, so a snapshot
 * stays as it was when the player changes.
 */
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>What a player would miss, by name and amount. Taken from the living player, so that it owes nothing to the save.</summary>
sealed class Holdings
{
    readonly Dictionary<string, int> _amounts = [];

    public static Holdings OfPlayer()
    {
        Player player = Player.instance;
        var all = new Holdings();
        all.Add("coins", player.currency);
        all.Add("rainbow coins", player.rainbowCurrency);
        all.Add("days", player.currentDay);
        all.Add("wins", player.playerStats.numWins);
        foreach (Character figure in player.characters) all.Add(figure);
        foreach (var stack in player.inventory) all.Add($"item {stack.item.uid}", stack.count);
        // Kept by uid, not as a head count, so swapping one member for another is a loss too.
        all.AddEach("party member", player.activeParty.Select(figure => figure.uid));
        all.AddEach("known kind", player.charactersAcquired);
        all.AddEach("accessory", player.accessories);
        all.AddEach("equipped accessory", player.activeAccessories);
        all.AddEach("colour", player.repaintSlotsAcquired);
        all.AddEach("trigger", player.triggers);
        all.AddEach("mail", player.activeMail.Select(mail => mail.uid));
        all.AddEach("completed mission", player.completedMissions.Select(mission => mission.uid));
        all.AddEach("tournament", player.completedTournaments.Select(won => won.tournamentName));
        all.AddEach("friend", player.pvpData.friends.Select(friend => friend.playerID));
        return all;
    }

    /// <summary>The first thing of which there is less later.</summary>
    public string? FindLoss(Holdings later) =>
        (from held in _amounts
         let left = later._amounts.GetValueOrDefault(held.Key)
         where left < held.Value
         select $"{held.Key}: {left} of {held.Value}").FirstOrDefault();

    void Add(Character figure)
    {
        // The uid in the name keeps one figure's gains from hiding another's loss.
        string name = $"figure {figure.uid}'s";
        Add($"{name} level", figure.level);
        // Beyond the last level it counts for nothing.
        Add($"{name} experience", figure.isMaxLevel ? 0 : figure.xp);
        Add($"{name} shiny rank", figure.shinyRank);
        Add($"{name} shiny points", figure.shinyPoints);
        AddEach($"{name} reward", figure.selectedRewards);
        AddEach($"{name} colour", figure.repaintColorsUnlocked);
        // The chip is named together with its figure, so a chip that has moved to another figure
        // is missing here.
        if (figure.modChip is { } chip) Add($"{name} chip {chip.uid}", 1);
    }

    /// <summary>
    /// Adds up instead of overwriting: two stacks of one item with 3 and 4 make 7, the same as a
    /// single stack of 7.
    /// </summary>
    void Add(string what, int amount) => _amounts[what] = _amounts.GetValueOrDefault(what) + amount;

    void AddEach<T>(string kind, IEnumerable<T> all)
    {
        // Duplicates count: an accessory held three times makes 3, and FindLoss reports "2 of 3"
        // once one is gone.
        foreach (T one in all) Add($"{kind} {one}", 1);
    }
}
