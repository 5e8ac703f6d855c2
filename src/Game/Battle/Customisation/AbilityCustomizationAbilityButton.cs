namespace Figwick.Battle;

/// <summary>One ability as a tile that can be moved about, with the number that the ability would have at the tile's place.</summary>
public sealed class AbilityCustomizationAbilityButton : Component
{
    public SpriteRenderer backingSprite, iconSprite, lockSprite;
    public InterfaceItem uiItem;
    public FlatCollider boxCollider2D;
    public AbilityButtonNumber abilityButtonNumber;
    /// <summary>The number's colour tells whether the move makes it larger or smaller.</summary>
    public bool overrideNumberColors;
    public Color normalColor = Color.White, bonusColor = Color.White, reducedColor = Color.White;

    public Character? character { get; private set; }
    /// <summary>None for a place that the figure has yet to unlock.</summary>
    public AbilityData? abilityData { get; private set; }
    /// <summary>Where the ability stands today, in percent of the bar.</summary>
    public int originalPosition { get; private set; }
    /// <summary>Where the ability would stand at the tile's place, in percent of the bar.</summary>
    public int position { get; private set; }
    public bool isEnabled { get; private set; } = true;

    public bool isShinyAbility => character is not null && abilityData is not null && character.IsAbilityShiny(abilityData);

    /// <param name="place">Where the ability stands today, in percent of the bar.</param>
    public void Init(Character? figure, AbilityData? ability, int place)
    {
        character = figure;
        abilityData = figure is null ? null : ability;
        originalPosition = place;
        backingSprite.SpriteName = AbilityButton.BackingOf(abilityData, isShinyAbility);
        iconSprite.Object.SetActive(abilityData is not null);
        lockSprite.Object.SetActive(abilityData is null);
        if (abilityData is not null) iconSprite.SpriteName = abilityData.iconSprite;
        SetEnabled(isEnabled);
        StandFor(place);
    }

    public void StandFor(int place)
    {
        position = place;
        bool hasNumber = abilityData is { type: AbilityType.Attack or AbilityType.Heal };
        abilityButtonNumber.Object.SetActive(hasNumber);
        if (!hasNumber) return;
        abilityButtonNumber.Init(abilityData!, character!, controller: null, position);
        if (!overrideNumberColors) return;
        Color color = normalColor;
        if (position > originalPosition) color = bonusColor;
        else if (position < originalPosition) color = reducedColor;
        abilityButtonNumber.Tint(color);
    }

    public void SetEnabled(bool enabled)
    {
        isEnabled = enabled;
        backingSprite.Color = iconSprite.Color = lockSprite.Color = VYGColors.OfControl(enabled);
        boxCollider2D.Enabled = enabled && abilityData is not null;
    }
}
