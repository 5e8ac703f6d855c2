namespace Figwick.City;

/// <summary>Ways out of a street that content ties to a tap: into another scene, to another street, into a tournament.</summary>
public sealed class InteractiveObject : Component
{
    public string loadSceneName = "";
    /// <summary>Where the hero appears there; empty for where he was last.</summary>
    public string startAtNodeNamed = "";
    public bool startFacingRight;
    public PathNode? moveToNode;
    public TournamentDefinition? tournamentDef;

    /// <summary>Asks before it leaves for the other city: a click on the way out may have been meant for something beside it.</summary>
    public void OfferTrip()
    {
        if (!CityView.IsQuestionShown) StartRoutine(AskForTrip());
    }

    public void MoveToPathNode() => EventMessenger.Instance.Raise(new TeleportEvent(moveToNode, stopMovement: true));

    /// <summary>Lets the player in even without a party of six.</summary>
    public void LoadTournament()
    {
        if (tournamentDef is not null) CityController.instance?.LeaveForTournament(tournamentDef);
    }

    IEnumerator<Wait> AskForTrip()
    {
        string city = CityNames.OfScene(loadSceneName)?.Title() ?? "";
        PopupDialog question = PopupDialog.Show(Texts.Get("TRIP_QUESTION", Texts.InterfaceSheets, city), Layer.UI);
        question.headerText.Key = "TRAVEL";
        yield return Wait.ForInactive(question.Object);
        bool isWanted = question.isConfirmed;
        ObjectPool.PoolObject(question.Object, instant: true);
        if (isWanted) EventMessenger.Instance.Raise(new ExitCityEvent(loadSceneName, startAtNodeNamed, startFacingRight));
    }
}
