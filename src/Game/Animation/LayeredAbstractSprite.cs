namespace Figwick.Animation;

/// <summary>Shows one layer of an animation. Its object has the layer's place and turn; the picture hangs on an inner object.</summary>
public abstract class LayeredAbstractSprite : Component
{
    /// <summary>The inner object.</summary>
    public SceneObject spriteTransform;

    public LayeredLayer? layer { get; private set; }
    public int layerIndex => layer?.index ?? 0;
    /// <summary>What the layers that have this one as their parent hang on.</summary>
    public SceneObject? childAnchor { get; private set; }
    /// <summary>Takes effect with the next frame shown.</summary>
    [NotContent] public bool isRendererEnabled { get; set; } = true;
    public abstract Renderer spriteRenderer { get; }

    protected int pixelsPerMeter { get; private set; }

    public void Init(LayeredLayer newLayer, int newPixelsPerMeter, bool updateSprite)
    {
        layer = newLayer;
        pixelsPerMeter = newPixelsPerMeter;
        // The pictures are measured in the animation's pixels too.
        spriteTransform.LocalScale = new(1f / pixelsPerMeter, 1f / pixelsPerMeter, 1);
        if (updateSprite) Object.Name = newLayer.sourceNoExt;
    }

    /// <summary>Changes only what differs from the frame before, which must have been shown last.</summary>
    public abstract void GoToFrame(int frameIndex);
    public abstract void GoToFrameForced(int frameIndex);
    public abstract void SetColor(Color newColor);
    public abstract void SetTintColor(Color newTintColor);
    public abstract void SetFlipped(bool isFlipped);

    public void SetSortingLayerName(SortingLayer name) => spriteRenderer.SortingLayer = name;
    public void SetSortingOrder(int order) => spriteRenderer.SortingOrder = order;

    public void AddChild(LayeredAbstractSprite newChild)
    {
        childAnchor ??= new("ChildAnchor", Object) { Layer = Object.Layer, LocalPosition = spriteTransform.LocalPosition };
        newChild.Object.SetParent(childAnchor, keepWorldPlace: false);
    }

    public void Clear()
    {
        layer = null;
        Object.Name = "Pooled";
        spriteRenderer.Visible = false;
    }
}
