namespace Figwick.Collection;

/// <summary>An ability's icon on the backing that it has in battle, or a lock where the figure has yet to learn one.</summary>
public sealed class CharacterViewAbilityButton : Component
{
    public InterfaceItem uiItem;
    public SpriteRenderer backingSprite;
    public SpriteRenderer iconSprite;
    public SpriteRenderer lockSprite;

    public AbilityData? ability { get; private set; }

    /// <summary>Tells how the ability is used: cast, charged, channelled or at once.</summary>
    public static string BackingOf(AbilityData? ability, bool isShiny)
    {
        string gold = isShiny && ability is not null ? "_gold" : "";
        return ability switch
        {
            { castTime: > 0 } => isShiny ? "VYG_battlebar_abilityicon_backing_goldcast" : "VYG_battlebar_abilityicon_backing_cast",
            { numChargesRequired: > 0 } => $"VYG_battlebar_abilityicon_backing_tripple{gold}",
            { channelingData.speed: > 0 } => $"PV2_battlebar_abilityicon_backing_channel{gold}",
            _ => $"VYG_battlebar_abilityicon_backing{gold}",
        };
    }

    public void Init(AbilityData? ability, bool isShiny = false)
    {
        this.ability = ability;
        backingSprite.SpriteName = BackingOf(ability, isShiny);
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
