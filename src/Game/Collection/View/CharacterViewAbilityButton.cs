namespace Figwick.Collection;

/// <summary>An ability's icon on the backing that it has in battle, or a lock where the figure has yet to learn one.</summary>
public sealed class CharacterViewAbilityButton : Component
{
    public InterfaceItem uiItem;
    public SpriteRenderer backingSprite;
    public SpriteRenderer iconSprite;
    public SpriteRenderer lockSprite;
    /// <summary>Below the lock: the level at which the figure learns it.</summary>
    public Label levelText;

    public AbilityData? ability { get; private set; }

    public void Init(Character owner, AbilityData? ability)
    {
        this.ability = ability;
        backingSprite.SpriteName = AbilityButton.BackingOf(ability, ability is not null && owner.IsAbilityShiny(ability));
        levelText.Text = $"{Texts.Get("LVL")} {owner.levelTable.levelOfLastAbility}";
        Refresh();
    }

    public void Refresh()
    {
        iconSprite.Object.SetActive(ability is not null);
        lockSprite.Object.SetActive(ability is null);
        levelText.Object.SetActive(ability is null);
        if (ability is not null) iconSprite.SpriteName = ability.iconSprite;
    }

    protected override void OnCreated() => Refresh();
}
