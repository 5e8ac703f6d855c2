namespace Figwick.Battle;

/// <summary>Tells what an accessory is and does. Whoever shows it places it; it keeps itself on the screen.</summary>
public sealed class AccessoryInfoBox : Component
{
    const int EdgeWidth = 4;

    public Label nameText;
    public Label descriptionText;
    /// <summary>Moves sideways to stay on the screen, while the tail keeps pointing at the accessory.</summary>
    public SlicedSprite backingSprite;

    public void Init(AccessoryItemDefinition? definition)
    {
        nameText.Text = definition is null ? "" : Texts.Get(definition.itemNameKey, Sheets.Abilities);
        descriptionText.Text = definition is null ? "" : VYGParseHelper.GetAccessoryDescription(definition);
    }

    protected override void OnLateStep()
    {
        float room = (Screen.InterfaceWidth - backingSprite.Width) / 2 - EdgeWidth;
        float x = Object.Position.X - CameraUtility.GetCameraRenderingObject(Object)!.Object.Position.X;
        backingSprite.Object.LocalPosition = backingSprite.Object.LocalPosition with { X = Math.Clamp(x, -room, room) - x };
    }
}
