namespace Figwick.Animation;

// What holds for all layers alike: where they lie, which way round, in which colour.
public abstract partial class LayeredAnimator
{
    float _pivotX = 0.5f, _pivotY = 0.5f;
    Color _color = Color.White, _tintColor = Color.Clear;
    SortingLayer _sortingLayerName;
    int _sortingOrder;

    /// <summary>The share of the composition's width that lies left of the object.</summary>
    public float pivotX { get => _pivotX; set { _pivotX = value; RefreshPivot(); } }
    /// <summary>The share of the composition's height that lies above the object.</summary>
    public float pivotY { get => _pivotY; set { _pivotY = value; RefreshPivot(); } }
    public Color color { get => _color; set => SetColor(value); }
    public Color tintColor { get => _tintColor; set => SetTintColor(value); }
    public SortingLayer sortingLayerName { get => _sortingLayerName; set => SetSortingLayerName(value); }
    public int sortingOrder { get => _sortingOrder; set => SetSortingOrder(value); }

    /// <summary>Mirrored, by turning its object half round.</summary>
    public bool isFlipped
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            RefreshFlipped();
        }
    }

    public bool renderersEnabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (LayeredAbstractSprite sprite in _sprites) sprite.isRendererEnabled = value;
            // An animator that stands still, out of sight or while time is held, has no next frame to wait for.
            GoToCurrentFrameForced();
        }
    } = true;

    /// <summary>Multiplies all layers. Its alpha lasts only until the next frame, whose opacity replaces it.</summary>
    public void SetColor(Color newColor)
    {
        if (newColor == _color) return;
        _color = newColor;
        foreach (LayeredAbstractSprite sprite in _sprites) sprite.SetColor(newColor);
    }

    /// <summary>Covers all layers by the strength of its alpha.</summary>
    public void SetTintColor(Color newTintColor)
    {
        _tintColor = newTintColor;
        foreach (LayeredAbstractSprite sprite in _sprites) sprite.SetTintColor(newTintColor);
    }

    public void SetSortingLayerName(SortingLayer name)
    {
        _sortingLayerName = name;
        foreach (LayeredAbstractSprite sprite in _sprites) sprite.SetSortingLayerName(name);
    }

    public void SetSortingOrder(int order)
    {
        _sortingOrder = order;
        foreach (LayeredAbstractSprite sprite in _sprites) sprite.SetSortingOrder(order);
    }

    public void RefreshPivot()
    {
        if (!spritesHolder || _animationAsset?.composition is not { } composition) return;
        spritesHolder.LocalPosition = new Vector3(-_pivotX * composition.width, _pivotY * composition.height, 0) / pixelsPerMeter;
    }

    public void RefreshFlipped()
    {
        Object.LocalEuler = Object.LocalEuler with { Y = isFlipped ? 180 : 0 };
        foreach (LayeredAbstractSprite sprite in _sprites) sprite.SetFlipped(isFlipped);
        // The layers are stacked anew, or the hindmost would be in front.
        GoToCurrentFrameForced();
    }

    void GiveLookTo(LayeredAbstractSprite sprite)
    {
        sprite.SetColor(_color);
        sprite.SetTintColor(_tintColor);
        sprite.SetSortingLayerName(_sortingLayerName);
        sprite.SetSortingOrder(_sortingOrder);
        sprite.SetFlipped(isFlipped);
        sprite.isRendererEnabled = renderersEnabled;
    }
}
