namespace Figwick.Battle;

/// <summary>What covers a part of a bar, ice or a waffle. It is as long as a whole number of its middle pieces.</summary>
public sealed class FreezeBar : Component, IPoolable
{
    public SpriteRenderer leftCap;
    public SpriteRenderer rightCap;
    public TiledSprite middlePiece;
    /// <summary>Highlights along the bar; those beyond its end don't show.</summary>
    public SpriteRenderer[] sheens = [];

    [NotContent]
    public float width
    {
        get;
        set
        {
            if (value == field) return;
            float piece = middlePiece.FrameSize.X;
            field = middlePiece.Width = piece * MathF.Round(value / piece);
            SceneObject end = rightCap.Object;
            end.LocalPosition = end.LocalPosition with { X = field };
            foreach (SpriteRenderer sheen in sheens) sheen.Object.SetActive(sheen.Object.LocalPosition.X < field);
        }
    }

    [NotContent]
    public float alpha
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == field) return;
            field = value;
            foreach (SpriteRenderer piece in sheens.Concat([leftCap, middlePiece, rightCap])) piece.Color = piece.Color.WithAlpha(value);
        }
    } = 1;

    public void ResetObject() => alpha = 1;

    protected override void OnCreated()
    {
        if (width == 0) width = middlePiece.FrameSize.X;
    }
}
