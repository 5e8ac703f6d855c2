namespace Figwick.Collection;

/// <summary>An ability's icon on the backing that it has in battle, or a lock where the figure has yet to learn one.</summary>
public sealed class CharacterViewAbilityButton : Component
{
    public InterfaceItem uiItem;
    public SpriteRenderer backingSprite;
    public SpriteRenderer iconSprite;
    public SpriteRenderer lockSprite;

    public AbilityData? ability { get; private set; }

    public void Init(Character owner, AbilityData? ability)
    {
        this.ability = ability;
        backingSprite.SpriteName = AbilityButton.BackingOf(ability, ability is not null && owner.IsAbilityShiny(ability));
        Refresh();
    }

    public void Refresh()
    {
        iconSprite.Object.SetActive(ability is not null);
        lockSprite.Object.SetActive(ability is null);
        if (ability is not null) iconSprite.SpriteName = ability.iconSprite;
    }

    protected override void OnCreated() => Refresh();
}
