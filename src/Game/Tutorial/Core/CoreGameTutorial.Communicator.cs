namespace Figwick.Tutorial;

// The device's list of missions, when it first holds one that the story doesn't need.
public sealed partial class CoreGameTutorial
{
    const string CommunicatorKey = "GAME_PLAYED_COMM_TUTORIAL";

    const float WindowTime = 0.3f;
    static readonly Vector3 _belowHint = new(0, -32, 0);

    Routine? _communicatorLesson;

    /// <summary>The side mission that the lesson is about. It says that such missions can wait, which the day's mission can't.</summary>
    static CommunicatorMission? Example => Device.SideMissions.FirstOrDefault(static row => !row.isDaily);

    /// <summary>The player is about to learn how the list opens, so it shouldn't open by itself.</summary>
    public bool isTeachingCommunicator => _communicatorLesson is { IsRunning: true };

    /// <summary>Begins the lesson as soon as the player is free, unless it has been given before.</summary>
    public void StartCommunicatorTutorial()
    {
        if (SaveUtility.GetInt(CommunicatorKey) == 0 && !isTeachingCommunicator)
            _communicatorLesson = StartRoutine(CommunicatorTutorial());
    }

    IEnumerator<Wait> CommunicatorTutorial()
    {
        yield return Wait.Until(static () => IsPlayerFree && !IsGlintLessonDue);
        // The list will show those of this city only.
        Device.UpdateMissions(City.cityName);
        if (Example is null) yield break;
        using (Loan loan = new("communicator"))
        {
            LockCity(loan);
            Hud.HideAllButCommunicator();
            Hud.HideAllLandmarksBut(null);
            loan.OnEnd(ShowStreet);
            LeaveScreen(loan, Device.missions);
            bool wasOnMissions = Device.missions.IsActive;
            yield return loan.Run(this, AskForView(loan, "TUTORIAL_COMM_1", Device.missions));
            yield return loan.Run(this, AskForList(wasOnMissions ? "TUTORIAL_COMM_3" : "TUTORIAL_COMM_2"));
            yield return Wait.RealSeconds(WindowTime);
            if (Example is not { } example) yield break;
            // "Show me" marks one of the landmarks, so they must be back by then.
            Hud.ShowAllLandmarks();
            // In a wide window the list has room for little more than the story's mission.
            Device.ScrollTo(example);
            // Below the mission, which should stay legible.
            loan.ShowBubble("TUTORIAL_COMM_4", example.hintButton, _belowHint, Layer.UI2, PopUpBubble.BubbleType.UpsideDown);
            yield return Wait.Until(static () => !Device.MissionScrollerActive());
        }
        SaveUtility.SetInt(CommunicatorKey, 1);
    }

    static void ShowStreet()
    {
        GameUI.instance?.ShowAll();
        GameUI.instance?.ShowAllLandmarks();
    }
}
