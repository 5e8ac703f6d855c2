namespace Figwick.Figures;

/// <summary>A chip to look at: its body tells its quality, its face which one it is.</summary>
public sealed class ModChipSelectPortrait : Component
{
    const int FacesInARow = 6;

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
}
