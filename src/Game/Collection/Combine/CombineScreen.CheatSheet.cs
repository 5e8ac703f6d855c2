/*
 * Shows and hides one pooled sheet, with wubbetCheatSheet as the record of whether it is out.
 * HandleWubbetClick toggles it, and the check in each step closes it on a tap elsewhere. A rank-up
 * and the disabling of the page close it too.
 */
namespace Figwick.Collection;

// A tap on Wubbet tells what it likes to eat.
public sealed partial class CombineScreen
{
    public InterfaceItem wubbetButton;
    /// <summary>Invites the tap.</summary>
    public SceneObject wubbetHelpBubble;
    public SceneObject cheatSheetPlace;

    public WubbetCheatSheet? wubbetCheatSheet { get; private set; }

    public void HandleWubbetClick()
    {
        if (wubbetCheatSheet) HideCheatSheet();
        else ShowCheatSheet();
    }

    void ShowCheatSheet()
    {
        SceneObject sheet = ObjectPool.GetObjectFromResourceBelow("Prefabs/GUI/WubbetCheatSheet", cheatSheetPlace)!;
        wubbetCheatSheet = sheet.GetComponent<WubbetCheatSheet>()!;
        wubbetCheatSheet.Init(character);
        sheet.LocalScale = new(0.9f, 0.9f, 1);
        sheet.ScaleTo(1, 0.15f).Ease(Ease.OutBack);
        wubbetHelpBubble.SetActive(false);
    }

    void HideCheatSheet()
    {
        if (!wubbetCheatSheet) return;
        // The opening tween may still be running, and would go on scaling an object that is back
        // in the pool.
        Tween.Kill(wubbetCheatSheet.Object);
        ObjectPool.PoolObject(wubbetCheatSheet.Object);
        wubbetCheatSheet = null;
        wubbetHelpBubble.SetActive(true);
    }

    void CloseCheatSheetOnTapElsewhere()
    {
        // A tap on the button is left to HandleWubbetClick; if the sheet were hidden here first,
        // that click would open it again.
        if (Pointer.Released && Pointer.PressedOn?.Object != wubbetButton.Object) HideCheatSheet();
    }
}
