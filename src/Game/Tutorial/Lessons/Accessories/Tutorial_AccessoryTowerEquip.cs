/*
 * Leads the player into the tower, through the accessories' door, to the first accessory and its
 * equip button, and finally shows the shelf. The steps run strictly one after another, each
 * waiting for a state of the tower or the player. The tower's exit stays locked until an accessory
 * is equipped, and is free again while the shelf is explained.
 */
namespace Figwick.Tutorial;

/// <summary>The first accessory: where they are kept, and how one gets on the shelf that comes along into battles.</summary>
public sealed class Tutorial_AccessoryTowerEquip() : TowerLesson("Accessory Tower Equip")
{
    const float EquipBubbleTime = 1.5f, ShelfBubbleTime = 2;
    static readonly Vector3 _belowBox = new(0, -30, 0);

    protected override bool hasWhatItNeeds => AccessorySelect.ShownInTower(player).Count > 0;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        Log.Info("Tower Equip Sequence");
        yield return Run(GoToTower("TUTORIAL_ACCESSORYEQUIP1"));
        using (loan.LockTowerExit())
        {
            // Equip waits for more than 0 active accessories. One left on from before would end
            // that step at once.
            player.UnequipAllAccessories();
            yield return Run(OpenDoor(tower.accessoriesButton, "TUTORIAL_ACCESSORYEQUIP2"));
            Log.Info("Accessory Button Clicked");
            yield return Run(ChooseAccessory());
            yield return Run(Equip());
        }
        yield return Run(ShowShelf());
    }

    /// <summary>
    /// The shelf stays grey and the grid can't be dragged until the accessory's page is open, so
    /// the first item stays where the bubble points. Both are undone when this method ends.
    /// </summary>
    IEnumerator<Wait> ChooseAccessory()
    {
        (AccessoryEquipBar shelf, AccessoryPageController grid) = (tower.accessoryEquipBar, tower.accessorySelect.accessoryPageController);
        shelf.SetGrayedOut(true);
        using IDisposable grey = loan.OnEnd(shelf, () => shelf.SetGrayedOut(false));
        using IDisposable still = loan.Set(() => grid.dragNavigationEnabled, value => grid.dragNavigationEnabled = value, false);
        yield return Run(AskToClick(
            "TUTORIAL_ACCESSORYEQUIP3", grid.pages[0].items[0].Object,
            Wait.Until(() => tower.CurPage == VorlanTowerController.ACCESSORIES_VIEW), _belowBox, PopUpBubble.BubbleType.UpsideDown));
    }

    /// <summary>The words go by themselves, so that the toy behind them can be seen.</summary>
    IEnumerator<Wait> Equip()
    {
        InterfaceItem button = tower.accessoriesView.equipButton.uiItem;
        PopUpBubble bubble = loan.ShowBubble("TUTORIAL_ACCESSORYEQUIP4", button.Object, _aboveButton, Layer.UI4);
        double end = Time.Now + EquipBubbleTime;
        // Equipping after 1 second ends this wait and the one below together. After 4 seconds, the
        // bubble has gone at 1.5, and the second wait holds the lesson until then.
        yield return Wait.Until(() => Time.Now >= end || player.activeAccessories.Count > 0);
        loan.Return(bubble);
        yield return Wait.Until(() => player.activeAccessories.Count > 0);
    }

    IEnumerator<Wait> ShowShelf()
    {
        yield return Wait.Until(() => tower.accessorySelect.Object.ActiveInHierarchy);
        PopUpBubble bubble = loan.ShowBubble(
            "TUTORIAL_ACCESSORYEQUIP5", tower.accessoryEquipBar.accessorySlots[0].Object, _aboveButton, Layer.UI4);
        // Taken before the intro, which therefore counts towards the 2 seconds: an intro of 0.5
        // leaves 1.5. Going back to the top menu cuts the rest short, but not the intro.
        double end = Time.Now + ShelfBubbleTime;
        yield return bubble.WaitUntilIntroComplete();
        yield return Wait.Until(() => Time.Now >= end || tower.CurPage == VorlanTowerController.TOP_MENU);
        loan.Return(bubble);
    }
}
