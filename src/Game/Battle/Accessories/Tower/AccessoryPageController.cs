/*
 * Fills a paged grid with accessories, marks the equipped ones, and passes a selected portrait on
 * as its accessory.
 */
namespace Figwick.Battle;

/// <summary>The grid of the player's accessories.</summary>
public sealed class AccessoryPageController : PagedGrid<AccessoryItemDefinition, AccessorySelectPortrait>
{
    public event Action<AccessoryItemDefinition>? AccessorySelected;

    public List<AccessoryItemDefinition> filteredAccessories => items;

    public void SetList(List<AccessoryItemDefinition> accessories) => SetItems(accessories);

    protected override void Fill(AccessorySelectPortrait portrait, int cell, bool animate)
    {
        portrait.Init(items[cell]);
        // Asked anew at each fill, so the grid must be filled again after a change of equipment.
        bool isEquipped = Player.instance.IsAccessoryEquipped(items[cell].uid);
        portrait.mode = isEquipped ? CharacterSelectPortraitMode.Equipped : CharacterSelectPortraitMode.Normal;
        portrait.PlayIntro(animate);
    }

    /// <summary>
    /// Fill sets the mode tested here, which keeps an equipped accessory from being dragged to the
    /// bar again.
    /// </summary>
    protected override bool CanLift(AccessorySelectPortrait portrait) => portrait.mode == CharacterSelectPortraitMode.Normal;

    protected override void Select(AccessorySelectPortrait portrait) => AccessorySelected?.Invoke(portrait.accessoryItemDefinition!);
}
