namespace Figwick.Modes;

/// <summary>The tower's trophy room: a page for every tournament, won or not.</summary>
public sealed class AwardsView : PagedGrid<TournamentDefinition, TrophyGroup>
{
    /// <summary>For <see cref="Init"/>: the page of the tournament that was won last.</summary>
    public const int LatestWin = -1;

    /// <summary>In the order of their pages. Empty until the room is first opened.</summary>
    public IReadOnlyList<TournamentDefinition> tournaments => items;

    /// <summary>The trophies slide in from the side, even when it opens on the first page.</summary>
    public void Init(int index)
    {
        if (items.Count == 0) items.AddRange(TournamentDefinition.LoadAllInOrder());
        Rewind(animate: false);
        scrollPos = -pageWidth;
        SetPageIndex(index == LatestWin ? PageOfLatestWin() : index);
    }

    public void SetPageIndex(int index) => pageIndex = index;

    protected override void Fill(TrophyGroup group, int cell, bool animate) =>
        group.Show(items[cell], Player.instance.HasCompletedTournament(items[cell]));

    /// <summary>Of several wins on one day the first counts. The first page without a win, or for a tournament that is no more.</summary>
    int PageOfLatestWin()
    {
        string? name = Player.instance.completedTournaments.MaxBy(static win => win.dayCompleted)?.tournamentName;
        return Math.Max(0, items.FindIndex(tournament => tournament.tournamentName == name));
    }
}
