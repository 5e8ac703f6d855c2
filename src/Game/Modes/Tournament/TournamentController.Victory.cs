namespace Figwick.Modes;

// The final is won. All that is shown here belongs to the player already.
public sealed partial class TournamentController
{
    public TournamentVictoryScreen victoryScreen;
    public ShopFigureReveal figureReveal;
    public Camera figureRevealCamera;

    /// <summary>For developers.</summary>
    public void ForceWinTournament()
    {
        StopAllRoutines();
        StartRoutine(PlayTournamentVictory());
    }

    IEnumerator<Wait> PlayTournamentVictory()
    {
        List<FigurePrize> prizes = TournamentTracker.ClaimVictory();
        StartRoutine(PlayFanfare("overallvictory"));
        yield return victoryScreen.Show(definition);
        yield return Wait.Seconds(1.5f);
        yield return StartRoutine(Talk(definition.postConversation));
        if (prizes.Count > 0) yield return StartRoutine(RevealFigures(prizes));
        yield return Wait.Seconds(1);
        yield return Wait.ForState(victoryScreen.animator, "Outro");
        LeaveForCity();
    }

    IEnumerator<Wait> RevealFigures(List<FigurePrize> prizes)
    {
        figureRevealCamera.Enabled = true;
        foreach (FigurePrize prize in prizes) yield return StartRoutine(RevealFigure(prize));
        yield return StartRoutine(figureReveal.Close());
        figureRevealCamera.Enabled = false;
    }

    IEnumerator<Wait> RevealFigure(FigurePrize prize)
    {
        yield return StartRoutine(figureReveal.Appear(prize, isFirst: !figureReveal.Object.IsActive));
        figureReveal.newFigureBacking.SetActive(prize.IsNew);
        // A new figure only counts once it is out of its box.
        if (prize.IsNew) figureReveal.ShowCount(prize.KindsKnown - 1);
        yield return figureReveal.WaitForOpening();
        yield return StartRoutine(figureReveal.Unbox(prize));
    }
}
