/*
 * Plays four separate lessons as the steps of one tutorial. Each step builds a fresh lesson, waits
 * until the game state suits it, and runs it on this tutorial's own loan. While it runs, canGoOn
 * is handed on to it.
 */
namespace Figwick.Tutorial;

/// <summary>The four lessons on accessories in one, which follows the player from the tower into a battle.</summary>
public sealed class Tutorial_AccessoryEquip() : Tutorial(_lessons.ConvertAll(static lesson => lesson().tutorialSteps[0].name).ToArray())
{
    /// <summary>
    /// The constructor takes the step names from this list and PlayTutorial indexes it by step, so
    /// its order is the order of the steps.
    /// </summary>
    static readonly List<Func<Tutorial>> _lessons =
    [
        static () => new Tutorial_AccessoryTowerEquip(), static () => new Tutorial_AccessoryPreBattleEquip(),
        static () => new Tutorial_AccessoryBattleUsage(), static () => new Tutorial_AccessoryBattle100Percent(),
    ];

    Tutorial? _current;

    /// <inheritdoc cref="TowerLesson.cityTowerBtnBubblePositionOffset"/>
    public Vector3 cityTowerBtnBubblePositionOffset;
    /// <inheritdoc cref="TowerLesson.mainMenuBubblePositionOffset"/>
    public Vector3 mainMenuBubblePositionOffset;

    public override bool isGameStateValid => true;
    /// <summary>
    /// True while _current is null. A lesson still waiting for its scene would otherwise answer
    /// false and end the step.
    /// </summary>
    public override bool canGoOn => _current is not { canGoOn: false };

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        Log.Info($"PLAY TUTORIAL, Tutorial Accessory Equip, step: {stepIndex}");
        _current = null;
        Tutorial lesson = _lessons[stepIndex]();
        if (lesson is TowerLesson inTower)
        {
            inTower.cityTowerBtnBubblePositionOffset = cityTowerBtnBubblePositionOffset;
            inTower.mainMenuBubblePositionOffset = mainMenuBubblePositionOffset;
        }
        yield return Wait.Until(() => lesson.isGameStateValid);
        lesson.loan = loan;
        _current = lesson;
        yield return loan.Run(TutorialManager.instance!, lesson.PlayTutorial(0));
        _current = null;
    }
}
