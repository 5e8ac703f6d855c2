namespace Figwick.Battle;

/// <summary>Ice over a part of a bar, as long as a whole number of its middle pieces.</summary>
public sealed class FreezeBar : Component, IPoolable
{
    public SpriteRenderer leftCap;
    public SpriteRenderer rightCap;
    public TiledSprite middlePiece;
    /// <summary>Highlights along the bar; those beyond its end don't show.</summary>
    public SpriteRenderer[] sheens = [];

    [NotContent]
    public float width { get; set => SetWidth(ref field, value); }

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

    void SetWidth(ref float held, float wanted)
    {
        if (wanted == held) return;
        float piece = middlePiece.FrameSize.X;
        held = middlePiece.Width = piece * MathF.Round(wanted / piece);
        SceneObject end = rightCap.Object;
        end.LocalPosition = end.LocalPosition with { X = held };
        foreach (SpriteRenderer sheen in sheens) sheen.Object.SetActive(sheen.Object.LocalPosition.X < held);
    }
}
