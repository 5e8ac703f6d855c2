namespace Figwick.Tutorial;

/// <summary>
/// A lesson that is played once, when first it matters. Its file in "Data/Tutorials" says where and after what; its class says the
/// rest. What it takes from the game comes from <see cref="loan"/>, and so goes back however it ends.
/// </summary>
/// <param name="stepNames">In their order. The save remembers each by its name, so no other lesson may use it.</param>
public abstract class Tutorial(params string[] stepNames) : Resource
{
    /// <summary>What <see cref="tutorialPrerequisites"/> say, read only once, since it is asked for in every frame.</summary>
    (string Trigger, bool IsNeeded)[]? _prerequisites;

    [Needed, Key] public string tutorialName = "";
    /// <summary>Triggers that the player must have; with an exclamation mark, that they mustn't have.</summary>
    public string[] tutorialPrerequisites = [];
    /// <summary>Where the lesson may begin. A change to any other scene ends it unfinished.</summary>
    [In("Scenes/")] public List<string> targetScenes = [];
    /// <summary>
    /// For whoever works on the lesson: it comes before all others, again and again, from the step <see cref="debugStartAtStep"/>.
    /// </summary>
    public bool debugTutorial;
    public int debugStartAtStep;
    public bool debugMeetPrerequisites;

    public TutorialStep[] tutorialSteps { get; } = Array.ConvertAll(stepNames, static name => new TutorialStep(name));

    /// <summary>What the lesson points at is there, and nothing is in its way. Asked each frame until it begins.</summary>
    public abstract bool isGameStateValid { get; }
    /// <summary>
    /// Asked each frame while it is played. As soon as what it needs has gone, it ends unfinished, and comes again in another scene.
    /// </summary>
    public virtual bool canGoOn => true;

    /// <summary>The name of the save's note that the lesson is done, and of the trigger for which other lessons wait.</summary>
    internal string completionKey => field ??= $"{tutorialName}_Complete";

    /// <summary>Lasts as long as the lesson, over all its steps.</summary>
    protected internal Loan loan { get; internal set; }

    /// <summary>Ends when the player has done what the step is about.</summary>
    public abstract IEnumerator<Wait> PlayTutorial(int stepIndex);

    public bool ArePrerequisitesMet()
    {
        if (debugTutorial && debugMeetPrerequisites) return true;
        _prerequisites ??= Array.ConvertAll(tutorialPrerequisites, static written => (written.Replace("!", ""), !written.Contains('!')));
        return Array.TrueForAll(_prerequisites, static one => Player.instance.HasTriggered(one.Trigger) == one.IsNeeded);
    }

    public bool IsComplete() => !debugTutorial && SaveUtility.GetInt(completionKey) == 1;

    public void CompleteTutorial()
    {
        Log.Info($"COMPLETE TUTORIAL: {tutorialName}");
        SaveUtility.SetInt(completionKey, 1);
        Player.instance.SetTrigger(completionKey);
    }

}

/// <summary>A part of a lesson that isn't repeated once it is done.</summary>
public sealed class TutorialStep(string name)
{
    public string name { get; } = name;

    public bool isDone => SaveUtility.GetInt(SaveKey) != 0;

    string SaveKey => $"{name}_Complete";

    public void Complete() => SaveUtility.SetInt(SaveKey, 1);
}
