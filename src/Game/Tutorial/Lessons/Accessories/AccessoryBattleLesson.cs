namespace Figwick.Tutorial;

/// <summary>A lesson about the battery of the accessory that the player has brought.</summary>
public abstract class AccessoryBattleLesson(string stepName) : BattleLesson(stepName)
{
    protected static AccessoryBattleButton button => battle.playerAccessoryButton;

    public override bool isGameStateValid => base.isGameStateValid && button.accessoryUid >= 0 && !battle.waiting;

    /// <summary>Bars and swaps wait.</summary>
    protected IDisposable HoldBattle()
    {
        BattleController held = battle;
        held.ForceStartWaiting(useDisabledVisuals: true);
        return loan.OnEnd(held, held.ForceEndWaiting);
    }

    protected PopUpBubble ShowAtBattery(string textKey)
    {
        Renderer battery = button.backingFillSprite;
        return loan.ShowBubble(textKey, battery.Object, battery.Bounds.Max - battery.Object.Position);
    }
}
