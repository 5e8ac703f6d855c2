namespace Figwick.Collection;

/// <summary>One stat of a figure, as a number and as a bar that is full at the most that its kind can reach.</summary>
public sealed class CharacterViewStat : Component
{
    const float FillTime = 0.25f;

    static readonly Color _raised = new(1, 235 / 255f, 4 / 255f), _lowered = new(1, 0, 0);

    public CharacterStatType statType;
    public ClippedSprite fillSprite;
    public Label textMesh;
    public bool isAnimated = true;
    // How much of the fill's sprite shows when the bar is empty, and when it is full.
    public float statFillSpriteMin = 0.21f;
    public float statFillSpriteMax = 0.73f;

    public void Init(Character character)
    {
        CharacterDefinition kind = character.characterDefinition;
        int offset = kind.GetBaseStatOffsetByType(statType);
        int value = character.GetModifiedBaseStatByType(statType) + offset, plain = character.GetBaseStatByType(statType) + offset;
        textMesh.Text = $"{value}";
        textMesh.Color = value > plain ? _raised : value < plain ? _lowered : Color.White;

        float part = Math.Clamp((float)value / Math.Max(1, kind.GetMaxStatByType(statType)), 0, 1);
        var clip = new Rect(0, 0, float.Lerp(statFillSpriteMin, statFillSpriteMax, part), 1);
        Tween.Kill(fillSprite);
        if (isAnimated) Tween.To(() => fillSprite.Clip, now => fillSprite.Clip = now, clip, FillTime).Ease(Ease.OutSine).Of(fillSprite);
        else fillSprite.Clip = clip;
    }
}
