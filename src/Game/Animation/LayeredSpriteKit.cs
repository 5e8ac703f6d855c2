/*
 * Shows one layer with two nested objects: the outer takes the frame's position and rotation, the
 * inner carries the renderer and is shifted by the pivot. The animator gives it a layer and a
 * picture, then asks for frames, which Show writes. The renderer's colour joins the animator's
 * colour, the paint and, as alpha, the frame's opacity.
 */
namespace Figwick.Animation;

/// <summary>A layer that shows a sprite of a collection.</summary>
public sealed class LayeredSpriteKit : LayeredAbstractSprite
{
    /// <summary>Keeps the layers in their order, as long as they face the camera.</summary>
    const float DepthOfLayer = 0.001f;

    public SpriteRenderer sprite;

    Color _color = Color.White, _paint = Color.White;
    float _layerIndexScale = 1;

    public override Renderer spriteRenderer => sprite;

    public static LayeredSpriteKit Create(SceneObject holder)
    {
        var made = new SceneObject("Layer", holder) { Layer = holder.Layer }.AddComponent<LayeredSpriteKit>();
        made.spriteTransform = new("Sprite", made.Object) { Layer = holder.Layer };
        made.sprite = made.spriteTransform.AddComponent<SpriteRenderer>();
        return made;
    }

    /// <summary>The paint is the picture's own colour: the animator's colour multiplies it.</summary>
    public void SetPicture(Sprite? picture, Color paint)
    {
        sprite.Sprite = picture;
        _paint = paint;
        // The alpha holds the frame's opacity, so a change of picture between frames must keep it.
        sprite.Color = (_color * paint).WithAlpha(sprite.Color.A);
    }

    public override void SetColor(Color newColor)
    {
        _color = newColor;
        sprite.Color = newColor * _paint;
    }

    public override void SetTintColor(Color newTintColor) =>
        sprite.Flash = layer is { hasStaticMaterial: true } ? Color.Clear : newTintColor;

    /// <summary>
    /// Only stores the sign; the depth changes when ShowPivot next runs, so
    /// LayeredController.isFlipped forces the current frame afterwards.
    /// </summary>
    public override void SetFlipped(bool isFlipped) => _layerIndexScale = isFlipped ? -1 : 1;

    public override void GoToFrame(int frameIndex) => Show(frameIndex, whole: false);
    public override void GoToFrameForced(int frameIndex) => Show(frameIndex, whole: true);

    void Show(int frameIndex, bool whole)
    {
        // With a childAnchor, a layer without a picture isn't idle, because ShowPivot still has to
        // place the anchor.
        bool isIdle = sprite.Sprite is null && !childAnchor;
        if (isIdle || layer is null || !layer.IsShownAt(frameIndex))
        {
            sprite.Visible = false;
            return;
        }
        if (layer.GetFrame(frameIndex) is not { } frame) return;
        if (whole || frame.isPositionChanged) Object.LocalPosition = frame.positionScene / pixelsPerMeter;
        if (whole || frame.isPivotChanged) ShowPivot(frame.pivot / pixelsPerMeter);
        if (whole || frame.isScaleChanged) sprite.Scale = frame.scale;
        // The turn is reversed: a rotation of 90 becomes -90 degrees about Z.
        if (whole || frame.isRotationChanged)
            Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -frame.rotation * Maths.ToRadians);
        if (whole || frame.isOpacityChanged) sprite.Color = sprite.Color.WithAlpha(frame.opacity);
        if (whole || frame.isVisibilityChanged) sprite.Visible = isRendererEnabled && frame.isVisible;
    }

    void ShowPivot(Vector3 pivot)
    {
        // Puts the pivot at the outer object's origin, about which it rotates: a pivot of (0.4,
        // 0.3) moves the sprite to (-0.4, 0.3). Layer 7 gets a depth of 0.007, or -0.007 when
        // flipped.
        spriteTransform.LocalPosition = new(-pivot.X, pivot.Y, _layerIndexScale * layerIndex * DepthOfLayer);
        childAnchor?.LocalPosition = new(-pivot.X, pivot.Y, 0);
    }
}
