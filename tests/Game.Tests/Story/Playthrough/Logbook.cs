/*
 * Tallies what each story mission costs in time, battles and coins, one page per mission. NoteTime
 * and NoteBattle write to the page of whichever story mission is active at the moment of the call,
 * so a cost must be noted before the mission changes. Print turns the pages into a table.
 */
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

/// <summary>What each story mission has cost, for whoever balances them.</summary>
sealed class Logbook
{
    sealed class Page
    {
        public int Level, Weakest, Coins, Won, Lost, Practice, PracticeInRow;
        public double Minutes;
    }

    readonly Dictionary<string, Page> _pages = [];
    /// <summary>
    /// The run of practice battles up to now. It belongs to no page, so a run that goes on into the
    /// next mission keeps counting there.
    /// </summary>
    int _practiceInRow;

    static Player Player => Player.instance;

    /// <summary>
    /// Reading this adds an empty page when the mission has none yet.
    /// </summary>
    Page Open => _pages.TryGetValue(Chapter, out Page? page) ? page : _pages[Chapter] = new();

    static string Chapter =>
        Player.activeMissions.Select(record => GameManager.instance.communicatorDatabase.GetMission(record.uid))
            .FirstOrDefault(mission => mission?.type == MissionType.Story) is { } mission ? $"{mission.uid} {mission.Name}" : "no story mission";

    public double Minutes { get; private set; }

    public void NoteTime(double seconds)
    {
        Minutes += seconds / 60;
        Page page = Open;
        page.Minutes += seconds / 60;
        page.Coins = Player.currency;
        // Sorted from the highest level down. Whoever has fewer than MostInParty figures gets 0 as
        // Weakest.
        List<int> levels = [.. Player.characters.Select(figure => figure.level).OrderDescending()];
        (page.Level, page.Weakest) = (levels.ElementAtOrDefault(0), levels.ElementAtOrDefault(Player.MostInParty - 1));
    }

    public void NoteBattle(bool isWon, bool isPractice)
    {
        Page page = Open;
        if (isWon) page.Won++;
        else page.Lost++;
        // Two practice battles and then a real one give 1, 2, 0, and the page keeps the 2.
        _practiceInRow = isPractice ? _practiceInRow + 1 : 0;
        if (isPractice) page.Practice++;
        page.PracticeInRow = Math.Max(page.PracticeInRow, _practiceInRow);
    }

    public IEnumerable<string> Print()
    {
        // The widths must match those of the rows below, or the columns no longer line up.
        yield return $"{"story mission",-28}{"level",6}{"sixth",6}{"coins",7}{"won",5}{"lost",5}{"extra",6}{"min",6}";
        foreach ((string mission, Page page) in _pages)
            yield return $"{mission,-28}{page.Level,6}{page.Weakest,6}{page.Coins,7}{page.Won,5}{page.Lost,5}{page.Practice,6}{page.Minutes,6:0.0}";
    }
}
