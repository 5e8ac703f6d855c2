using System.Diagnostics.CodeAnalysis;

namespace Figwick.Figures;

/// <summary>A chip to look at: its body tells its quality, its face which one it is.</summary>
public sealed class ModChipSelectPortrait : Component, IPoolable
{
    // A chip in a box or a stand has none of these.
    /// <summary>Has the states "Idle" and "Selected".</summary>
    [AllowNull] public Animator animator;
    [AllowNull] public InterfaceItem uiItem;
    public Collider? uiItemCollider;
    public SpriteRenderer bodyRenderer;
    public SpriteRenderer faceRenderer;
    /// <summary>By quality.</summary>
    public List<Sprite> bodies = [];

    public ModChipDefinition? modChip { get; private set; }

    public void Init(ModChipDefinition? chip)
    {
        modChip = chip;
        if (chip is null) return;
        bodyRenderer.Sprite = bodies[(int)chip.quality];
        faceRenderer.SpriteNumber = chip.faceNumber;
    }

    public void ResetObject()
    {
        Object.SetLayer(Layer.UI, withDescendants: true);
        if (uiItemCollider) uiItemCollider.Enabled = true;
    }
}
