namespace Figwick.Animation;

/// <summary>An animator whose layers find their pictures in a sprite collection, by name.</summary>
public class LayeredAnimatorKit : LayeredAnimator
{
    public SpriteCollection? spriteCollection
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Cached sets would keep the old pictures.
            DestroySprites();
            Rebuild();
        }
    }

    protected override bool hasPictures => spriteCollection is not null;

    protected override LayeredAbstractSprite CreateSprite(SceneObject holder) => LayeredSpriteKit.Create(holder);

    protected override void InitSprite(LayeredAbstractSprite sprite, LayeredLayer layer, bool updateSprite)
    {
        sprite.Init(layer, pixelsPerMeter, updateSprite);
        if (updateSprite) GivePictureTo((LayeredSpriteKit)sprite);
    }

    protected virtual void GivePictureTo(LayeredSpriteKit sprite) =>
        sprite.SetPicture(spriteCollection!.Find(sprite.layer!.sourceNoExt), Color.White);
}
