namespace Figwick.Tutorial;

/// <summary>Sleeps in the start-up scene until the game is ready, and then runs for the rest of it.</summary>
public sealed class TutorialManager : Component
{
    static readonly Living<TutorialManager> _instance = new();

    public event Action<Resource?>? ActiveTutorialChanged;

    /// <summary>None before the game is ready.</summary>
    public static TutorialManager? instance => _instance.Value;

    /// <summary>The lesson that is being played.</summary>
    [NotContent]
    public Resource? activeTutorial
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            ActiveTutorialChanged?.Invoke(value);
        }
    }

    public static bool IsTutorialComplete(string tutorialName) => SaveUtility.GetInt($"{tutorialName}_Complete") == 1;

    /// <summary>It has no lessons of its own yet that could be marked, so only the running one ends.</summary>
    public void CompleteAllTutorials() => activeTutorial = null;

    protected override void OnCreated()
    {
        _instance.Value = this;
        Object.KeepAcrossScenes();
    }
}
