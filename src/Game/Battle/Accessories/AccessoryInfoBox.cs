namespace Figwick.Battle;

/// <summary>Tells what an accessory is and does. Whoever shows it places it.</summary>
public sealed class AccessoryInfoBox : Component
{
    public Label nameText;
    public Label descriptionText;

    public void Init(AccessoryItemDefinition? definition)
    {
        nameText.Text = definition is null ? "" : Texts.Get(definition.itemNameKey, Sheets.Abilities);
        descriptionText.Text = definition is null ? "" : VYGParseHelper.GetAccessoryDescription(definition);
    }
}
