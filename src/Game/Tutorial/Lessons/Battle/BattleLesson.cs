namespace Figwick.Tutorial;

/// <summary>A lesson that needs a battle in which the bars are filling.</summary>
public abstract class BattleLesson(string stepName) : Tutorial(stepName)
{
    /// <summary>Where words about a pick-up begin, so that they cover neither it nor the hand.</summary>
    protected static readonly Vector3 AbovePickup = new(0, 15, 0);

    protected static BattleController battle => BattleController.instance!;
    protected static ActionMeter meter => battle.playerActionMeter;

    public override bool isGameStateValid => BattleController.instance is { isBattleRunning: true };
    public override bool canGoOn => BattleController.instance is { battleEnded: false };

    /// <summary>Explains a bar at the end of what has been filled so far.</summary>
    protected IEnumerator<Wait> Say(string textKey, SlicedSprite fill) => loan.Say(textKey, fill.Object, new(fill.Width, 0, 0));
}
