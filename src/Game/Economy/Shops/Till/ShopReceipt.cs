/*
 * Lays out a purchase as one row per box on a slip whose height grows with their number.
 * BuildReceiptWithFigures clears the last rows, sizes the paper and copies the template for each
 * box; Init then fills the copy with that box's picture and text.
 */
namespace Figwick.Economy;

/// <summary>The slip of paper that lists a purchase.</summary>
public sealed class ShopReceipt : Component
{
    /// <summary>What of the paper's height is not for lines.</summary>
    const float Margins = 72;

    public SlicedSprite paper;
    // Above and below the lines, however many they are.
    public SceneObject header;
    public SceneObject footer;
    public SceneObject figureLineItemTemplate;

    public List<ShopReceiptFigureLineItem> figureLineItems { get; } = [];

    public void BuildReceiptWithFigures(List<ShopToyBox> bought)
    {
        // The old rows must leave the list first, because its count places the new ones.
        foreach (ShopReceiptFigureLineItem old in figureLineItems.ShiftAll()) old.Object.Destroy();
        (float spacing, float iconScale) = bought.Count switch { <= 3 => (100, 1), 4 => (75, 0.8f), _ => (58f, 0.65f) };
        // Half the height of all rows, which centres them on zero: 5 boxes at 58 give 145, and a
        // paper 362 high.
        float top = spacing * bought.Count / 2;
        header.LocalPosition = new(0, top, -1);
        footer.LocalPosition = new(0, -top, -1);
        paper.Height = 2 * top + Margins;
        foreach (ShopToyBox box in bought)
        {
            var line = figureLineItemTemplate.Copy(header.Parent).GetComponent<ShopReceiptFigureLineItem>()!;
            // The row is added only afterwards, so the count is its index; the half puts it
            // mid-slot. Two boxes lie at 50 and -50.
            line.Object.LocalPosition = new(0, top - spacing * (figureLineItems.Count + 0.5f), -1);
            line.Init(box, iconScale);
            figureLineItems.Add(line);
        }
    }
}

public sealed class ShopReceiptFigureLineItem : Component
{
    public SpriteRenderer figureIcon;
    public Label figureName;
    public Label figureLvl;
    public ModChipSelectPortrait modchipPortrait;
    public SpriteRenderer accessorySprite;

    public void Init(ShopToyBox box, float iconScale)
    {
        figureIcon.Object.Parent!.LocalScale = new(iconScale, iconScale, 1);
        figureIcon.Object.SetActive(box.toyType == ToyType.Figure);
        modchipPortrait.Object.SetActive(box.isModChip);
        accessorySprite.Object.SetActive(box.toyType == ToyType.Accessory);
        // A box with neither a figure nor an item keeps the template's texts.
        if (box.charDef is { } kind)
        {
            figureIcon.SpriteName = kind.portraitSprite;
            figureName.Text = kind.displayName;
            figureLvl.Text = $". . . {Texts.Get("LVL")} {box.figureData.level}";
        }
        else if (box.item is { } item)
        {
            modchipPortrait.Init(box.modChip);
            if (!box.isModChip) accessorySprite.SpriteName = item.iconSprite;
            figureName.Text = item.displayName;
        }
    }
}
