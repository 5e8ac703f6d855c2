namespace Figwick.Spare;

/// <summary>Like <see cref="LocalizedObjToText"/>, but hides only the sprite, and not what else is on its object.</summary>
public sealed class LocalizedSpriteToText : LocalizedText
{
    public SpriteRenderer baseENSprite;

    public override void UpdateFont()
    {
        base.UpdateFont();
        baseENSprite.Visible = isPictureShown;
        textMesh.Object.SetActive(!isPictureShown);
    }
}
