namespace Figwick.Collection;

// How far the figure is from its next rank: a bar for what it has, and one behind it for what it would have after the feed.
public sealed partial class CombineScreen
{
    const int MaxRank = Character.MaxShinyRank;

    /// <summary>The rank that the bars measure against. It lags behind the figure's until the new one is presented.</summary>
    int startingRank;
    int currentPoints, previewPoints;

    /// <summary>The width of a full bar.</summary>
    public float fullShininess = 212;
    public int shinyPointsRank1 = 100, shinyPointsRank2 = 150, shinyPointsRank3 = 200;
    public SlicedSprite currentShininess, previewShininess;
    /// <summary>The ability that turns gold next, at the bar's end.</summary>
    public RankUpAbilityButton nextShinyAbility;
    /// <summary>Holds the bars and the next ability.</summary>
    public SceneObject shinyBar;

    float targetFullness => FullnessOf(currentPoints);
    float targetPreviewFullness => FullnessOf(previewPoints);

    public int CurrentRankShinyPointsNeeded() =>
        startingRank switch { < 1 => shinyPointsRank1, 1 => shinyPointsRank2, _ => shinyPointsRank3 };

    public bool IsCurrentShininessAtTarget() => currentShininess.Width == targetFullness;

    /// <summary>Moves the bar towards its target, ever slower, but never so slowly that it wouldn't arrive.</summary>
    static void EaseOut(SlicedSprite bar, float target)
    {
        const float Rate = 6, Push = 0.01f;
        float gap = target - bar.Width;
        bar.Width = target - MathF.Sign(gap) * MathF.Max(0, MathF.Abs(gap) * MathF.Exp(-Rate * Time.Delta) - Push);
    }

    float FullnessOf(int points) => fullShininess * Math.Min(1, (float)points / CurrentRankShinyPointsNeeded());

    void MoveBars()
    {
        EaseOut(currentShininess, targetFullness);
        EaseOut(previewShininess, targetPreviewFullness);
    }

    void UpdateCharacter()
    {
        if (character is null) return;
        startingRank = character.shinyRank;
        currentPoints = startingRank >= MaxRank ? CurrentRankShinyPointsNeeded() : character.shinyPoints;
        previewPoints = 0;
        for (int i = 0; i < rankUpAbilityButtons.Count; i++) rankUpAbilityButtons[i].Init(AbilityInSlot(i));
        nextShinyAbility.Init(AbilityInSlot(startingRank < MaxRank ? startingRank : character.characterDefinition.orderedSlots.Count - 1));
    }

    AbilityData? AbilityInSlot(int index) => character!.characterDefinition.orderedSlots.ElementAtOrDefault(index) is { } slot
        ? GameManager.instance.abilityDatabase.GetAbility(slot.abilityId) : null;
}
