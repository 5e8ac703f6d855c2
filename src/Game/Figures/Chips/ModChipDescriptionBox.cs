namespace Figwick.Figures;

/// <summary>Tells what a chip is called and what it does. Whoever shows it plays its animator.</summary>
public sealed class ModChipDescriptionBox : Component
{
    public Animator animator;
    public ModChipSelectPortrait? modchipPortrait;
    public Label nameText;
    public Label descriptionText;

    public void Init(ModChipDefinition? modChip)
    {
        nameText.Text = modChip is null ? "n/a" : Texts.Get(modChip.codeNameKey, Sheets.Abilities);
        descriptionText.Text = modChip is null ? "n/a" : VYGParseHelper.GetModChipDescription(modChip);
        if (modchipPortrait) modchipPortrait.Init(modChip);
    }
}
