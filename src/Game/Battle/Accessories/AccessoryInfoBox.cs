namespace Figwick.Battle;

/// <summary>Tells what an accessory is and does. Whoever shows it places it.</summary>
public sealed class AccessoryInfoBox : Component
{
    public Label nameText;
    public Label descriptionText;

    public void Init(AccessoryItemDefinition? definition)
    {
        nameText.Text = definition?.displayName ?? "";
        descriptionText.Text = definition is null ? "" : VYGParseHelper.GetAccessoryDescription(definition);
    }
}
