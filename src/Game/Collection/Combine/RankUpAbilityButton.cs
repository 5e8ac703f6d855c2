namespace Figwick.Collection;

/// <summary>An ability on a plain backing, a gold one and a flash; an animator says which of them is seen.</summary>
public sealed class RankUpAbilityButton : Component
{
    public SpriteRenderer backingSprite, backingGoldSprite, backingGoldWhiteSprite;
    public SpriteRenderer iconSprite;

    public AbilityData? ability { get; private set; }

    /// <summary>Without an ability it is hidden.</summary>
    public void Init(AbilityData? newAbility)
    {
        ability = newAbility;
        Object.SetActive(ability is not null);
        if (ability is null) return;
        backingSprite.SpriteName = AbilityButton.BackingOf(ability, isShiny: false);
        backingGoldSprite.SpriteName = backingGoldWhiteSprite.SpriteName = AbilityButton.BackingOf(ability, isShiny: true);
        iconSprite.SpriteName = ability.iconSprite;
    }
}
