/*
 * Binds the shared paging, dragging and tapping to chips, and any of them can be lifted.
 */
namespace Figwick.Collection;

/// <summary>The grid of the player's chips.</summary>
public sealed class PageControllerModChip : PagedGrid<ModChipDefinition, ModChipSelectPortrait>
{
    /// <summary>
    /// The portrait is one of the grid's reused ones and shows other chips after pages turn.
    /// </summary>
    public event Action<ModChipSelectPortrait>? PortraitSelected;

    public List<ModChipDefinition> filteredModChips => items;

    public void SetList(List<ModChipDefinition> modChips) => SetItems(modChips);

    protected override void Fill(ModChipSelectPortrait portrait, int cell, bool animate) => portrait.Init(items[cell]);

    protected override void Select(ModChipSelectPortrait portrait) => PortraitSelected?.Invoke(portrait);
}
