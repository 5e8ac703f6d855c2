using System.Diagnostics.CodeAnalysis;

namespace Figwick.Collection;

/// <summary>The chip that a figure wears, and what it does.</summary>
public sealed class CharacterViewModChipSlot : Component
{
    const string ChipPath = "Prefabs/GUI/ModChipGUI";

    /// <summary>None where the slot is only looked at.</summary>
    [AllowNull] public InterfaceItem uiItem;
    public Label descriptionText;
    public SceneObject modChipContainer;

    public ModChipDefinition? modChip { get; private set; }
    public ModChipSelectPortrait? modChipPortrait { get; private set; }

    public void Init(ModChipDefinition? chip)
    {
        if (chip == modChip) return;
        modChip = chip;
        Refresh();
    }

    protected override void OnStart() => Refresh();

    void Refresh()
    {
        descriptionText.Text = modChip is null ? Texts.Get("NOMODCHIP") : VYGParseHelper.GetModChipDescription(modChip);
        if (modChip is null)
        {
            ReturnPortrait();
            return;
        }
        modChipPortrait ??= TakePortrait();
        modChipPortrait.Init(modChip);
    }

    ModChipSelectPortrait TakePortrait()
    {
        SceneObject chip = ObjectPool.GetObjectFromResourceBelow(ChipPath, modChipContainer)!;
        chip.SetLayer(modChipContainer.Layer, withDescendants: true);
        // Taps on it are meant for the slot.
        chip.GetComponentBelow<Collider>()?.Enabled = false;
        return chip.GetComponent<ModChipSelectPortrait>()!;
    }

    void ReturnPortrait()
    {
        if (!modChipPortrait) return;
        SceneObject chip = modChipPortrait.Object;
        chip.SetLayer(Layer.UI, withDescendants: true);
        chip.GetComponentBelow<Collider>(inactiveToo: true)?.Enabled = true;
        ObjectPool.PoolObject(chip);
        modChipPortrait = null;
    }
}
