namespace Figwick.Spare;

/// <summary>Like <see cref="LocalizedObjToText"/>, but what else belongs to the sprite's object stays.</summary>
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
