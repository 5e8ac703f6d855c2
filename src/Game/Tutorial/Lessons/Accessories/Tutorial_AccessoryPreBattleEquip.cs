/*
 * Asks the player to open the accessory shelf and choose something from it, then waits for the go
 * button. The party and the exit are locked during both requests and free again for the last wait.
 * Each request has a loan of its own, so its bubble goes as soon as its condition is met.
 */
namespace Figwick.Tutorial;

/// <summary>Before a battle: an accessory from the shelf comes along.</summary>
public sealed class Tutorial_AccessoryPreBattleEquip() : Tutorial("Accessory PreBattle Equip and Usage")
{
    static PreBattleController Scene => PreBattleController.Instance!;
    static AccessorySelectorBar Shelf => Scene.accessorySelectorBar!;

    /// <summary>In a tournament each accessory fights only once.</summary>
    public override bool isGameStateValid =>
        PreBattleController.Instance is { isLeaving: false, accessorySelectorBar: { isEnabled: true } bar }
        && bar.accessoryButtons is [{ isEnabled: true }, ..]
        && LoadingScreenCover.allowInit && Player.instance.activeAccessories.Count > 0;
    public override bool canGoOn => PreBattleController.Instance;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        Log.Info("Prebattle Equip Sequence");
        using (LockParty())
        using (loan.LockPreBattleExit())
        {
            yield return Wait.Until(() => Scene.hasFinishedIntro);
            // Kept in a local, so that the lambdas below stay with this bar, while Scene and Shelf
            // look the instance up anew at each use.
            AccessorySelectorBar shelf = Shelf;
            yield return loan.Run(Scene, AskToClick(
                "TUTORIAL_ACCESSORYBATTLE1", shelf.accessorySelectedSprite, Wait.Until(() => shelf.isOpen)));
            // Until "Go": what has been chosen can be exchanged, but not put back.
            loan.Set(() => shelf.allowNonEquipExit, value => shelf.allowNonEquipExit = value, false);
            AccessoryButton first = shelf.accessoryButtons[0];
            // A UID below 0 means that nothing is chosen: -1 keeps the wait going, 0 ends it. A
            // missing battle definition ends it too, as the pattern then doesn't match.
            yield return loan.Run(Scene, AskToClick(
                "TUTORIAL_ACCESSORYBATTLE2", first.accessorySprite,
                Wait.Until(static () => PreBattleController.battleDefinition is not { accessoryUID: < 0 })));
        }
        yield return Wait.ForClick(Scene.teamSelectScreen.goButton);
    }

    IDisposable LockParty()
    {
        PreBattleParty party = Scene.preBattleParty;
        party.SetInteractive(false);
        return loan.OnEnd(party, () => party.SetInteractive(true));
    }

    /// <summary>
    /// The request ends with the condition, not with a click on the sprite, so any other way of
    /// reaching the same state counts as well.
    /// </summary>
    static IEnumerator<Wait> AskToClick(string textKey, SpriteRenderer sprite, Wait untilDone)
    {
        using Loan request = new("request");
        request.ShowBubble(textKey, sprite.Object, sprite.Bounds.Max - sprite.Object.Position, Layer.UI2);
        yield return untilDone;
    }
}
