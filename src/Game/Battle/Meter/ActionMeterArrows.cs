/*
 * Lies over a meter and keeps two masks at the ends of its visible fill. Follow attaches it and
 * picks the direction of the arrows; from then on ShowFill measures the fill again in each late
 * step. Before Follow there is no meter, and ShowFill does nothing.
 */
namespace Figwick.Battle;

/// <summary>Arrows that run along the filled part of a meter whose speed has changed.</summary>
public sealed class ActionMeterArrows : Component
{
    public SceneObject speedDownArrows;
    public SceneObject speedUpArrows;
    public SpriteRenderer speedDownArrowsSprite;
    public SpriteRenderer speedUpArrowsSprite;
    // The arrows show only between them.
    public SceneObject leftMask;
    public SceneObject rightMask;
    public Color speedDownArrowColorChanneling = Color.White;
    public Color speedUpArrowColorChanneling = Color.White;

    ActionMeter? _meter;

    public void Follow(ActionMeter meter, bool isFaster)
    {
        _meter = meter;
        Object.SetParent(meter.Object);
        Object.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
        speedUpArrows.SetActive(isFaster);
        speedDownArrows.SetActive(!isFaster);
        ShowFill();
    }

    protected override void OnLateStep() => ShowFill();

    void ShowFill()
    {
        if (!_meter) return;
        SlicedSprite fill = _meter.isChanneling ? _meter.fillChannelSprite : _meter.fillSprite;
        // The start isn't always 0, since the fill is shifted when bar is spent and then drops
        // back. A start of 40 and a width of 100 put the masks at 40 and 140.
        float start = fill.Object.LocalPosition.X;
        leftMask.LocalPosition = leftMask.LocalPosition with { X = start };
        rightMask.LocalPosition = rightMask.LocalPosition with { X = start + fill.Width };
        speedDownArrowsSprite.Color = _meter.isChanneling ? speedDownArrowColorChanneling : Color.White;
        speedUpArrowsSprite.Color = _meter.isChanneling ? speedUpArrowColorChanneling : Color.White;
    }
}
