namespace Figwick.Tutorial;

/// <summary>
/// Plays the lessons of "Data/Tutorials", one at a time, each as soon as its time has come. It sleeps in the start-up scene until the
/// game is ready, and then runs for the rest of it.
/// </summary>
public sealed class TutorialManager : Component
{
    const string SceneBetween = "Transition";

    static readonly Living<TutorialManager> _instance = new();

    /// <summary>Lessons that had to stop in this scene, because what they needed had gone.</summary>
    readonly HashSet<Tutorial> _givenUp = [];
    string _scene = "";
    Routine? _playing;

    public event Action<Tutorial?>? ActiveTutorialChanged;

    /// <summary>None before the game is ready.</summary>
    public static TutorialManager? instance => _instance.Value;

    /// <summary>The lesson that is being played.</summary>
    public Tutorial? activeTutorial
    {
        get;
        private set
        {
            if (value == field) return;
            field = value;
            ActiveTutorialChanged?.Invoke(value);
        }
    }

    /// <summary>In the order in which they take their turn when several are due.</summary>
    public List<Tutorial> allTutorials { get; } = [];

    public bool IsTutorialComplete(string tutorialName) =>
        allTutorials.Find(tutorial => tutorial.tutorialName == tutorialName) is { } found && found.IsComplete();

    /// <summary>Stops the lesson and gives everything back that it has taken. It comes again, from its first unfinished step.</summary>
    public void CancelActiveTutorial()
    {
        if (activeTutorial is null) return;
        Log.Info($"Cancel Active Tutorial, {activeTutorial.Name}");
        _playing?.Stop();
        activeTutorial = null;
    }

    /// <summary>Leaves out the versus hall's lesson, which is about something that can't be skipped.</summary>
    public void CompleteAllTutorials()
    {
        CancelActiveTutorial();
        foreach (Tutorial tutorial in allTutorials)
            if (tutorial.tutorialName != "MVKCommunicatorTutorial") tutorial.CompleteTutorial();
    }

    protected override void OnCreated()
    {
        if (!_instance.Claim(this)) return;
        Object.KeepAcrossScenes();
        allTutorials.AddRange(Resources.LoadAll<Tutorial>("Data/Tutorials").OrderByDescending(static tutorial => tutorial.debugTutorial));
    }

    protected override void OnStart()
    {
        // A save that was written in the middle of a battle has the lessons that were finished there, but not yet their triggers.
        foreach (Tutorial tutorial in allTutorials.Where(static tutorial => tutorial.IsComplete()))
            Player.instance.SetTrigger(tutorial.completionKey);
        Player.instance.DataReset += CancelActiveTutorial;
        // In a battle lessons begin at once, since some are about what happens right after their trigger. Elsewhere a trigger may come with
        // a reward, below which the lesson would be clicked away unseen.
        Player.instance.TriggerSet += _ =>
        {
            if (BattleController.instance) CheckForTutorials();
        };
    }

    protected override void OnStep()
    {
        if (Scenes.ActiveName != _scene && Scenes.ActiveName != SceneBetween) EnterScene();
        if (activeTutorial is { canGoOn: false } broken)
        {
            _givenUp.Add(broken);
            CancelActiveTutorial();
        }
        CheckForTutorials();
    }

    void EnterScene()
    {
        _scene = Scenes.ActiveName;
        _givenUp.Clear();
        if (activeTutorial?.targetScenes.Contains(_scene) == false)
        {
            Log.Info($"Current Active Tutorial, {activeTutorial.Name}, will not be valid in next scene, {_scene}, aborting tutorial...");
            CancelActiveTutorial();
        }
    }

    /// <summary>Begins the first lesson that is due.</summary>
    void CheckForTutorials()
    {
        if (activeTutorial is not null || TutorialBase.tutorialRunning || LoadingScreenCover.isLoading || InPvpBattle) return;
        foreach (Tutorial tutorial in allTutorials)
        {
            if (!IsDue(tutorial)) continue;
            _playing = StartRoutine(Play(tutorial));
            return;
        }
    }

    bool IsDue(Tutorial tutorial) =>
        tutorial.targetScenes.Contains(Scenes.ActiveName) && tutorial.ArePrerequisitesMet() && !tutorial.IsComplete()
        && !_givenUp.Contains(tutorial) && tutorial.isGameStateValid;

    /// <summary>Also true on the screen before the battle. A lesson would keep the other player waiting.</summary>
    static bool InPvpBattle => BattleDefinition.OfThisScene is { IsMVKBattle: true };

    IEnumerator<Wait> Play(Tutorial tutorial)
    {
        Log.Info($"[TutorialManager::PlayTutorial] - Play tutorial \"{tutorial.Name}\"");
        using Loan loan = tutorial.loan = new(tutorial.Name);
        activeTutorial = tutorial;
        int first = Array.FindIndex(tutorial.tutorialSteps, static step => !step.isDone);
        if (tutorial.debugTutorial) first = tutorial.debugStartAtStep;
        for (int i = Math.Max(first, 0); i < tutorial.tutorialSteps.Length; i++)
        {
            yield return loan.Run(this, tutorial.PlayTutorial(i));
            tutorial.tutorialSteps[i].Complete();
        }
        loan.Dispose();
        tutorial.CompleteTutorial();
        activeTutorial = null;
    }
}
