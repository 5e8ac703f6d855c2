/*
 * Builds and reuses the sprites that show an animation's layers. SetAnimation stores the asset and
 * calls Rebuild, which does nothing before the animator's start, then fills
 * _currentAnimationSprites and ends stopped at frame 0. Without caching, layers take sprites from
 * the front of _sprites in order; with caching, each animation has its own list in _cachedSets,
 * drawn from that same pool. Subclasses supply CreateSprite and InitSprite.
 */
namespace Figwick.Animation;

// Which sprite shows which layer. They are made when the animator starts, and used again when the animation changes.
public abstract partial class LayeredAnimator
{
    public int pixelsPerMeter = 100;
    /// <summary>Keeps a set of sprites for each animation, sharing those of one name. Their layers must have no parents.</summary>
    public bool useCachedSprites;

    readonly List<LayeredAbstractSprite> _sprites = [];
    readonly List<LayeredAbstractSprite> _currentAnimationSprites = [];
    readonly Dictionary<LayeredAnimation, List<(LayeredAbstractSprite Sprite, LayeredLayer Layer)>> _cachedSets = [];
    LayeredAnimation? _animationAsset;

    public bool isInitialized { get; private set; }
    public SceneObject? spritesHolder { get; private set; }
    public IReadOnlyList<LayeredAbstractSprite> sprites => _sprites;

    public LayeredAnimation? animationAsset
    {
        get => _animationAsset;
        set => SetAnimation(value, _pivotX, _pivotY);
    }

    /// <summary>Keeps the sprites that an animation doesn't need, hidden.</summary>
    public bool useSpritePooling
    {
        get;
        set
        {
            field = value;
            // With caching on, the sprites in use may lie anywhere in _sprites, so cutting it by
            // count could destroy one of them.
            if (!value && !useCachedSprites) DropSurplusSprites();
        }
    }

    /// <summary>The animation that it has already changes nothing, not even the pivot.</summary>
    public void SetAnimation(LayeredAnimation? newAnimation, float newPivotX, float newPivotY)
    {
        if (newAnimation == _animationAsset) return;
        _animationAsset = newAnimation;
        _pivotX = newPivotX;
        _pivotY = newPivotY;
        Rebuild();
    }

    public LayeredAbstractSprite? GetSpriteByLayerIndex(int layerIndex)
    {
        LayeredAbstractSprite? found = _currentAnimationSprites.Find(sprite => sprite.layerIndex == layerIndex);
        if (!found) Log.Warning($"GetSpriteByLayerId  -> sprite not found, layer: {layerIndex}", this);
        return found;
    }

    public LayeredAbstractSprite? GetSpriteByName(string name) => _sprites.Find(sprite => sprite.Object.Name == name);

    protected virtual bool hasPictures => true;

    protected abstract LayeredAbstractSprite CreateSprite(SceneObject holder);
    protected abstract void InitSprite(LayeredAbstractSprite sprite, LayeredLayer layer, bool updateSprite);

    protected void Rebuild()
    {
        if (!isInitialized) return;
        if (_animationAsset is not { } asset || !hasPictures)
        {
            DestroySprites();
            return;
        }
        spritesHolder ??= new("SpritesHolder", Object) { Layer = Object.Layer };
        _currentAnimationSprites.Clear();
        if (useCachedSprites) InitCachedSprites(asset);
        else InitSprites(asset);
        RefreshPivot();
        // Leaves the animator stopped, so a caller that wants motion must start it afterwards, as
        // LayeredController.Play does with GoToAndPlay.
        GoToAndStop(0);
    }

    protected void DestroySprites()
    {
        spritesHolder?.Destroy();
        spritesHolder = null;
        _sprites.Clear();
        _currentAnimationSprites.Clear();
        _cachedSets.Clear();
    }

    void InitSprites(LayeredAnimation asset)
    {
        // The last animation may have hung sprites beneath one another, so they go back under the
        // holder before they get new layers.
        foreach (LayeredAbstractSprite sprite in _sprites) sprite.Object.SetParent(spritesHolder, keepWorldPlace: false);
        foreach (LayeredLayer layer in asset.composition.footage)
        {
            // Use appends to this list, so its count is the next free index: with 5 sprites and 3
            // layers, indexes 0 to 2 are reused and 3 and 4 are cleared below; with 7 layers, two
            // are added.
            int next = _currentAnimationSprites.Count;
            Use(next < _sprites.Count ? _sprites[next] : AddSprite(), layer, updateSprite: true);
        }
        foreach (LayeredAbstractSprite surplus in _sprites.Skip(_currentAnimationSprites.Count)) surplus.Clear();
        if (!useSpritePooling) DropSurplusSprites();
        // Parents are linked in a second pass, as a parent may come later in the footage than its
        // child. If one isn't found, a warning is logged and the child stays under the holder.
        foreach (LayeredAbstractSprite sprite in _currentAnimationSprites)
            if (sprite.layer!.parent != 0) GetSpriteByLayerIndex(sprite.layer.parent)?.AddChild(sprite);
    }

    void InitCachedSprites(LayeredAnimation asset)
    {
        foreach (LayeredAbstractSprite sprite in _sprites) sprite.spriteRenderer.Visible = false;
        // A set made before is bound to its layers again without updateSprite, so
        // LayeredAnimatorKit doesn't look its pictures up anew.
        if (!_cachedSets.TryGetValue(asset, out var set)) CacheSprites(asset);
        else foreach ((LayeredAbstractSprite sprite, LayeredLayer layer) in set) Use(sprite, layer, updateSprite: false);
    }

    void CacheSprites(LayeredAnimation asset)
    {
        var set = _cachedSets[asset] = [];
        foreach (LayeredLayer layer in asset.composition.footage)
        {
            // A sprite that this animation has taken already is passed over, so two layers with
            // one source name get a sprite each.
            LayeredAbstractSprite sprite =
                _sprites.Find(one => one.Object.Name == layer.sourceNoExt && !_currentAnimationSprites.Contains(one)) ?? AddSprite();
            Use(sprite, layer, updateSprite: true);
            set.Add((sprite, layer));
        }
    }

    LayeredAbstractSprite AddSprite()
    {
        _sprites.Add(CreateSprite(spritesHolder!));
        return _sprites[^1];
    }

    void Use(LayeredAbstractSprite sprite, LayeredLayer layer, bool updateSprite)
    {
        InitSprite(sprite, layer, updateSprite);
        GiveLookTo(sprite);
        _currentAnimationSprites.Add(sprite);
    }

    void DropSurplusSprites()
    {
        // Cutting from the end is right only while the sprites in use are the front of _sprites,
        // as InitSprites leaves them.
        while (_sprites.Count > _currentAnimationSprites.Count)
        {
            _sprites[^1].Object.Destroy();
            _sprites.RemoveAt(_sprites.Count - 1);
        }
    }
}
