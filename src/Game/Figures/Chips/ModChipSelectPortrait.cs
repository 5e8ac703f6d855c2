namespace Figwick.Figures;

/// <summary>A chip to look at: its body tells its quality, its face which one it is.</summary>
public sealed class ModChipSelectPortrait : Component, IPoolable
{
    const int FacesInARow = 6;

    /// <summary>Has the states "Idle" and "Selected".</summary>
    public Animator animator;
    public InterfaceItem uiItem;
    public Collider uiItemCollider;
    public SpriteRenderer bodyRenderer;
    public SpriteRenderer faceRenderer;
    /// <summary>By quality.</summary>
    public List<Sprite> bodies = [];
    /// <summary>Row after row.</summary>
    public List<Sprite> faces = [];

    public ModChipDefinition? modChip { get; private set; }

    public void Init(ModChipDefinition? chip)
    {
        modChip = chip;
        if (chip is null) return;
        bodyRenderer.Sprite = bodies[(int)chip.quality];
        faceRenderer.Sprite = faces.ElementAtOrDefault(chip.iconRow * FacesInARow + chip.iconColumn);
    }

    public void ResetObject()
    {
        Object.SetLayer(Layer.UI, withDescendants: true);
        uiItemCollider.Enabled = true;
    }
}
