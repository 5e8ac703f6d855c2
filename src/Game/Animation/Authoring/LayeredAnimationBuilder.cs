namespace Figwick.Animation;

/// <summary>
/// Rewrites a composition so that no layer has a parent: each gets the places and turns that it had through its parents. Only so can
/// an animator share its sprites among clips.
/// </summary>
public sealed class LayeredAnimationBuilder
{
    readonly List<LayeredAnimationBuilderSprite> _sprites = [];

    public void Init(LayeredCompositionNew composition)
    {
        _sprites.Clear();
        _sprites.AddRange(composition.footage.Select(static layer => new LayeredAnimationBuilderSprite(layer)));
        foreach (LayeredAnimationBuilderSprite sprite in _sprites)
            if (sprite.layer.parent != 0) GetSpriteByLayerIndex(sprite.layer.parent)?.AddChild(sprite);

        for (int frame = 0; frame < composition.totalFrames; frame++)
        {
            GoToAndStop(frame);
            foreach (LayeredAnimationBuilderSprite sprite in _sprites) sprite.Record(frame);
        }
        foreach (LayeredAnimationBuilderSprite sprite in _sprites)
        {
            sprite.layer.SetFrames(sprite.recorded);
            sprite.layer.parent = 0;
        }
    }

    void GoToAndStop(int frame)
    {
        foreach (LayeredAnimationBuilderSprite sprite in _sprites) sprite.GoToFrameForced(frame);
    }

    LayeredAnimationBuilderSprite? GetSpriteByLayerIndex(int layerIndex) => _sprites.Find(sprite => sprite.layer.index == layerIndex);
}
