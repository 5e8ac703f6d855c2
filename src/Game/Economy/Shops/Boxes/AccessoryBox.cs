namespace Figwick.Economy;

/// <summary>An accessory as it is sold: posing in a window, with its instructions on the back.</summary>
public sealed class AccessoryBox : Component
{
    public SceneObject front;
    public SceneObject back;
    /// <summary>Gets the model.</summary>
    public SceneObject figureTrans;
    /// <summary>In front and on the back.</summary>
    public List<Label> nameTexts = [];
    public SpriteRenderer icon;
    public Label accessoryLongDescText;

    SceneObject? _model;

    public void Init(AccessoryItemDefinition? accessory)
    {
        _model?.Destroy();
        _model = accessory is null ? null : Resources.Load<SceneObject>(accessory.modelPath)?.Copy(figureTrans);
        if (accessory is null || !_model)
        {
            Log.Error("Shop Toy Box, UpdateBoxForAccessory(), Accessory Model is NULL", this);
            return;
        }
        foreach (Label name in nameTexts) name.Text = accessory.displayName;
        icon.SpriteName = accessory.iconSprite;
        accessoryLongDescText.Text = VYGParseHelper.GetAccessoryDescription(accessory);

        _model.SetLayer(figureTrans.Layer, withDescendants: true);
        _model.SetLocalPlace(accessory.shopOffsetPosition, Maths.FromEuler(accessory.shopRotation), accessory.shopScale);
        if (_model.GetComponentBelow<Animator>() is not { } pose) return;
        if (accessory.modelViewerAnimation != "") pose.Play(accessory.modelViewerAnimation, 0);
        pose.Apply();
        // Switched off, the animator keeps this pose, and can't begin anew when the box is uncovered.
        pose.Enabled = false;
    }
}
