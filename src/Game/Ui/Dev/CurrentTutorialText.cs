/*
 * Keeps a label in step with the active tutorial by listening to the manager while enabled.
 */
namespace Figwick.Ui;

/// <summary>Tells a developer which lesson is running.</summary>
public sealed class CurrentTutorialText : Component
{
    public Label currentTutorialText;

    protected override void OnEnabled()
    {
        TutorialManager.instance?.ActiveTutorialChanged += Show;
        // The event tells only of later changes, so the present lesson is shown by hand.
        Show(TutorialManager.instance?.activeTutorial);
    }

    protected override void OnDisabled() => TutorialManager.instance?.ActiveTutorialChanged -= Show;

    void Show(Tutorial.Tutorial? tutorial) => currentTutorialText.Text = $"Current Tut: {tutorial?.Name ?? "NULL"}";
}
