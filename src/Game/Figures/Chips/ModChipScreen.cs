/*
 * Lists the player's chips on pages, shows the chip that the figure wears, and remembers at most
 * one tapped chip. OnCreated ties the selector's events to the handlers, and Init sets the figure
 * and the player and subscribes to the inventory, whose changes rebuild the list. Turning a page
 * or starting a drag drops the selection. Disabling the screen ends selection, dialog and effects,
 * but the subscription lasts until the player changes or the component is destroyed.
 */
namespace Figwick.Figures;

/// <summary>The page on which a figure lies on its back, and a chip is dragged into its stand.</summary>
public sealed partial class ModChipScreen : Component
{
    const string Sounds = "Audio/SFX/sfx_modchipscreen_";

    ModChipSelectPortrait? selectedPortrait;

    public PageControllerModChip modChipSelector;
    /// <summary>The left one tells of the tapped chip, the right one of the figure's own.</summary>
    public ModChipDescriptionBox leftDescriptionBox, rightDescriptionBox;
    public ModelViewer modelViewer;
    public ModelViewerCamera modelViewerCamera;

    public Player? player { get; private set; }

    [NotContent]
    public Character? character
    {
        get;
        set
        {
            // There is no test for an equal value, so setting the same figure again also refreshes
            // the box.
            field = value;
            ShowEquippedChip();
        }
    }

    public void Init(Player? newPlayer, Character? newCharacter)
    {
        // Comes before the early return, so that a new figure of the same player is still shown.
        character = newCharacter;
        if (newPlayer == player) return;
        // Otherwise changes to the former player's inventory would go on rebuilding the list.
        player?.InventoryChanged -= ListChips;
        player = newPlayer;
        player?.InventoryChanged += ListChips;
        ListChips();
    }

    protected override void OnCreated()
    {
        modChipSelector.PortraitSelected += HandlePortraitSelected;
        modChipSelector.PageDragStarted += ClearSelection;
        modChipSelector.pageDots.toggleGroup.Changed += _ => ClearSelection();
        modChipSelector.DragStarted += _ => ClearSelection();
        modChipSelector.DragFinished += HandleDragFinished;
    }

    protected override void OnDisabled()
    {
        ClearSelection();
        ReturnDialog();
        ReturnEffects();
    }

    protected override void OnDestroyed() => player?.InventoryChanged -= ListChips;

    void ListChips()
    {
        if (player is null) return;
        // The selection points to a portrait of the old list, so it goes before the list is
        // replaced.
        ClearSelection();
        // Every item in modChipItems must be a ModChipDefinition, or the cast throws.
        modChipSelector.SetList(player.modChipItems.ConvertAll(stack => (ModChipDefinition)stack.item));
    }

    void ShowEquippedChip()
    {
        // Without a chip, Init gets null and fills in "n/a", but the next line hides the box.
        rightDescriptionBox.Init(character?.modChip);
        rightDescriptionBox.Object.SetActive(character?.modChip is not null);
    }

    void HandlePortraitSelected(ModChipSelectPortrait portrait)
    {
        // Must be read before ClearSelection forgets the portrait; otherwise a second tap would
        // select the chip again instead of deselecting it.
        bool wasSelected = portrait == selectedPortrait;
        ClearSelection();
        if (wasSelected) return;
        selectedPortrait = portrait;
        portrait.animator.Play("Selected");
        WXAudioManager.PlaySound(Sounds + "info");
        leftDescriptionBox.Init(portrait.modChip);
        leftDescriptionBox.Object.SetActive(true);
        // Nothing else tells how a chip gets onto the figure.
        if (!Player.instance.HasTriggered(FirstChipTrigger))
            CoreGameTutorialManager.ShowDrag(portrait.Object, dropTarget.Object, leftDescriptionBox.Object);
    }

    void ClearSelection()
    {
        // May be called with nothing selected; then it only hides the left box and the tutorial
        // hands.
        if (selectedPortrait) selectedPortrait.animator.Play("Idle");
        selectedPortrait = null;
        leftDescriptionBox.Object.SetActive(false);
        CoreGameTutorialManager.RemoveTutorialHands();
    }
}
