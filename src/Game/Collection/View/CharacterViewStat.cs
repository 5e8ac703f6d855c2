namespace Figwick.Collection;

/// <summary>One stat of a figure, as a number and as a bar that is full at the most that its kind can reach.</summary>
public sealed class CharacterViewStat : Component
{
    const float FillTime = 0.25f;

    static readonly Color _raised = new(1, 235 / 255f, 4 / 255f), _lowered = new(1, 0, 0);

    public CharacterStatType statType;
    public ClippedSprite fillSprite;
    public Label textMesh;
    /// <summary>None on bars that explain nothing when they are tapped.</summary>
    public InterfaceItem? uiItem;
    public bool isAnimated = true;
    // How much of the fill's sprite shows when the bar is empty, and when it is full.
    public float statFillSpriteMin = 0.21f;
    public float statFillSpriteMax = 0.73f;

    public void Init(Character character)
    {
        int value = character.GetShownStatByType(statType), plain = character.GetBaseStatPlusOffsetByType(statType);
        Color color = Color.White;
        if (value > plain) color = _raised;
        else if (value < plain) color = _lowered;
        textMesh.Color = color;
        textMesh.Text = $"{value}";
        Fill(Math.Clamp((float)value / Math.Max(1, character.characterDefinition.GetMaxStatByType(statType)), 0, 1));
    }

    protected override void OnCreated() => uiItem ??= GetComponent<InterfaceItem>();

    void Fill(float part)
    {
        var clip = new Rect(0, 0, float.Lerp(statFillSpriteMin, statFillSpriteMax, part), 1);
        Tween.Kill(fillSprite);
        if (isAnimated) Tween.To(() => fillSprite.Clip, now => fillSprite.Clip = now, clip, FillTime).Ease(Ease.OutSine).Of(fillSprite);
        else fillSprite.Clip = clip;
    }
}
