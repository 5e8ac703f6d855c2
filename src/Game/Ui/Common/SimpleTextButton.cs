/*
 * Switches three colours of a button and its input together through one property, and remembers
 * the colours it had so that they can come back.
 */
namespace Figwick.Ui;

/// <summary>A button with words on it. It is grey while it is switched off.</summary>
public sealed class SimpleTextButton : Component
{
    (Color Backing, Color Text, Color Outline)? _ownColors;

    public SpriteRenderer backing;
    public Label textMesh;
    public InterfaceItem uiItem;
    public Color disabledColor = new(0.5f, 0.5f, 0.5f);
    public Color disabledTextColor = new(0.5f, 0.5f, 0.5f);
    public Color disabledTextOutlineColor = new(0.5f, 0.5f, 0.5f);

    [NotContent]
    public bool isEnabled
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            // Taken at the first change only, while the button still wears its own colours; a
            // later reading could catch the disabled ones.
            _ownColors ??= (backing.Color, textMesh.Color, textMesh.Style.OutlineColor);
            (backing.Color, textMesh.Color, textMesh.OwnStyle.OutlineColor) =
                value ? _ownColors.Value : (disabledColor, disabledTextColor, disabledTextOutlineColor);
            uiItem.Enabled = value;
        }
    } = true;

    public void SetEnabled(bool enabled) => isEnabled = enabled;
}
