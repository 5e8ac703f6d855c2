namespace Figwick.Collection;

/// <summary>The colours that a figure can be given here: its own, those that it has had, and those that the player has won.</summary>
public sealed class CharacterViewRepaintWindow : Component
{
    /// <summary>The first is the kind's own colours.</summary>
    public List<RepaintColorButton> colorButtons = [];
    public InterfaceItem closeButton;
    /// <summary>Tells where more colours are to be had.</summary>
    public Label prismondTextMesh;

    public event Action<RepaintColorButton>? ColorSelected;

    public Character? character { get; private set; }

    public void Init(Character character)
    {
        this.character = character;
        prismondTextMesh.Text = Texts.Get("TOWER_LABEL_REPAINTS_HOWTO", arguments: ["<sprite name=\"icon_notifier_prismond\">"]);
        RefreshButtons();
    }

    public void RefreshButtons()
    {
        if (character is null) return;
        colorButtons[0].InitAsNoColorButton();
        colorButtons[0].SetHighlightActive(character.repaintColorID < 1);
        for (int i = 1; i < colorButtons.Count; i++)
        {
            RepaintColorSlot? slot = character.characterDefinition.repaintSlots.ElementAtOrDefault(i - 1);
            if (slot is not null) colorButtons[i].Init(slot, character, isCharacterView: true);
            colorButtons[i].Object.SetActive(slot is not null);
        }
    }

    protected override void OnCreated()
    {
        foreach (RepaintColorButton button in colorButtons) button.uiItem.Clicked += _ => ColorSelected?.Invoke(button);
    }
}
