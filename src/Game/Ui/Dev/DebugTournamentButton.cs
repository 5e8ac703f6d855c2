namespace Figwick.Ui;

/// <summary>
/// Starts a tournament from anywhere in a city. Only the last one counts as played, so that the story's end can be tried.
/// </summary>
public sealed class DebugTournamentButton : Component
{
    const int FinalMission = 37;

    public TournamentDefinition tournament;
    public InterfaceItem uiItem;

    public void HandleOnClick()
    {
        if (CityController.instance is not { } city) return;
        PauseManager.instance?.Resume();
        if (tournament.Name != "FinalTournament")
        {
            city.DebugPlayTournament(tournament);
            return;
        }
        CoreGameTutorial.SkipAllTutorials();
        Player.instance.AddMission(FinalMission);
        city.LeaveForTournament(tournament);
    }

    protected override void OnStart() => uiItem.Clicked += _ => HandleOnClick();
}
