namespace Figwick.Ui;

/// <summary>The word below a round button. A click on it presses the button, which grows no wider: the next one may be near.</summary>
public sealed class ButtonCaption : Component
{
    public Label caption;

    protected override void OnStart()
    {
        if (caption.Text == "") return;
        Vector2 button = GetComponent<SlicedSprite>()!.Size;
        float reach = caption.TextSize.Y / 2 - caption.Object.LocalPosition.Y - button.Y / 2;
        if (reach <= 0) return;
        FlatCollider surface = GetComponent<FlatCollider>()!;
        surface.Size = button + new Vector2(0, reach);
        surface.Offset = new(0, -reach / 2);
    }
}
