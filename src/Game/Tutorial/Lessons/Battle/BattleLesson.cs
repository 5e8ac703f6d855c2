namespace Figwick.Tutorial;

/// <summary>A lesson that needs a battle in which the bars are filling.</summary>
public abstract class BattleLesson(string stepName) : Tutorial(stepName)
{
    protected static BattleController battle => BattleController.instance!;
    protected static ActionMeter meter => battle.playerActionMeter;

    public override bool isGameStateValid => BattleController.instance is { isBattleRunning: true };
    public override bool canGoOn => BattleController.instance is { battleEnded: false };

    /// <summary>The words stand below the hand that taps the pickup, and cover neither.</summary>
    protected PopUpBubble ShowWordsAbout(Component pickup, string textKey) =>
        loan.ShowBubble(textKey, pickup.Object, new(0, -42, 0), type: PopUpBubble.BubbleType.UpsideDown, flipTailX: true);

    /// <summary>Explains a bar at the end of what has been filled so far.</summary>
    protected IEnumerator<Wait> Say(string textKey, SlicedSprite fill) => loan.Say(textKey, fill.Object, new(fill.Width, 0, 0));
}
