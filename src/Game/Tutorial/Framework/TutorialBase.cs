namespace Figwick.Tutorial;

/// <summary>
/// A lesson that stands in a scene and is given once. They take turns over the whole game, and the player isn't saved in the middle of one.
/// </summary>
public abstract class TutorialBase : Component
{
    static readonly Living<TutorialBase> _running = new();

    /// <summary>Remembers that the player has had it.</summary>
    public string triggerName = "";
    /// <summary>What the player must have before it may come.</summary>
    public string[] triggersRequired = [];

    /// <summary>The one whose lesson is running now.</summary>
    public static TutorialBase? tutorialRunning => _running.Value;

    protected static Player player => Player.instance;

    /// <summary>All that it takes from the game comes from here, and goes back however it ends.</summary>
    protected Loan loan { get; private set; }

    /// <summary>Nothing is in the lesson's way. It waits for that before its turn: what happens until then is saved as ever.</summary>
    protected virtual bool isTimeRight => true;
    /// <summary>
    /// The lesson's own condition. Asked once all triggers are there; if it isn't met, the lesson waits for the next visit.
    /// </summary>
    protected abstract bool CanRunTutorial();
    /// <summary>
    /// Asked each frame while it runs. As soon as what it needs has gone, it ends unfinished, and comes again at the next visit.
    /// </summary>
    protected virtual bool canGoOn => true;
    protected abstract IEnumerator<Wait> RunTutorial();

    protected override void OnStart()
    {
        if (player.HasTriggered(triggerName)) Destroy();
        else StartRoutine(TakeTurn());
    }

    protected override void OnStep()
    {
        if (tutorialRunning == this && !canGoOn) Destroy();
    }

    IEnumerator<Wait> TakeTurn()
    {
        yield return Wait.Until(() =>
            LoadingScreenCover.allowInit && !tutorialRunning && TutorialManager.instance?.activeTutorial is null
            && Array.TrueForAll(triggersRequired, static trigger => player.HasTriggered(trigger))
            && isTimeRight);
        if (!CanRunTutorial()) yield break;
        _running.Value = this;
        using (loan = new(triggerName))
        {
            // Nothing is saved during the lesson, and whoever leaves then mustn't lose what came before it.
            player.Save();
            loan.StopSaving();
            yield return loan.Run(this, RunTutorial());
        }
        player.SetTrigger(triggerName);
        player.Save();
        _running.Value = null;
    }
}
