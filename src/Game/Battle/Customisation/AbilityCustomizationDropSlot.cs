namespace Figwick.Battle;

/// <summary>One place of the new order. Below the tile that it holds it lists what the move does to the ability's effects.</summary>
public sealed class AbilityCustomizationDropSlot : Component
{
    const float HoverScale = 1.1f, HoverTime = 0.1f, HoverTint = 0.15f;

    public static readonly Color fontColorPositive = new(109 / 255f, 225 / 255f, 110 / 255f);
    public static readonly Color fontColorNegative = new(221 / 255f, 93 / 255f, 93 / 255f);

    public SpriteRenderer sprite, lockSprite;
    /// <summary>Where a tile may be dropped.</summary>
    public FlatCollider boxCollider2D;
    public List<Label> textLines = [];

    public AbilityCustomizationAbilityButton? button { get; private set; }

    [NotContent]
    public bool isHighlighted
    {
        get;
        set
        {
            field = value;
            sprite.SpriteName = value ? "PV2_gui_custommove_iconbase_highlight_lower" : "PV2_gui_custommove_iconbase_lower";
        }
    }

    [NotContent]
    public bool isLocked
    {
        get;
        set
        {
            field = value;
            boxCollider2D.Enabled = !value;
            lockSprite.Object.SetActive(value);
        }
    }

    /// <summary>Where its tile lies, among the slot's siblings.</summary>
    public Vector3 TilePlace => Object.LocalPosition + new Vector3(0, 1, -2);

    /// <summary>None empties it.</summary>
    public void SetButton(AbilityCustomizationAbilityButton? tile)
    {
        button = tile;
        if (tile is null) isHighlighted = false;
        RefreshTextLines();
    }

    /// <summary>It swells under a dragged tile, and lights up if there is room.</summary>
    public void ShowHover(bool isHovered)
    {
        Tween.Kill(sprite.Object);
        sprite.Object.ScaleTo(isHovered ? HoverScale : 1, HoverTime).Ease(Ease.OutSine);
        sprite.Flash = Color.White.WithAlpha(isHovered && button == null ? HoverTint : 0);
    }

    /// <summary>The text keys for what else grows with the ability's place on the bar, apart from the number on the tile.</summary>
    public static IEnumerable<string> ChangesOf(AbilityData ability)
    {
        string? first = ability switch
        {
            { type: AbilityType.StatusEffect } => ChangeOf(ability.statusEffect, ability),
            { type: AbilityType.ActionMeter, actionMeterEffect: ActionMeterEffect.Fill } or { type: AbilityType.DropBuff } => "AMOUNT",
            { type: AbilityType.Custom } => "RARITY",
            _ => null,
        };
        return new[] { first, ChangeOf(ability.secondaryStatusEffect, ability) }.OfType<string>();
    }

    static string? ChangeOf(StatusEffectName effect, AbilityData ability) => effect switch
    {
        StatusEffectName.None or StatusEffectName.CharacterStatBuff or StatusEffectName.OmrikCoin => null,
        StatusEffectName.ActionMeterDisabler => "STUN",
        StatusEffectName.AttackDrone or StatusEffectName.Poison or StatusEffectName.RemoteBomb => "DAMAGE",
        StatusEffectName.BuffDropper or StatusEffectName.ActionMeterFiller or StatusEffectName.ActionMeterDepleter
            or StatusEffectName.ActionMeterFreeze or StatusEffectName.HealOverTime or StatusEffectName.Fear => "AMOUNT",
        StatusEffectName.TeamStatBuff => ability.rangedIntValue1.GetInterpolatedValue(0.5f) > 0 ? "BUFF" : "DEBUFF",
        _ => "DURATION",
    };

    void RefreshTextLines()
    {
        int move = button == null ? 0 : button.position - button.originalPosition;
        List<string> changes = move == 0 ? [] : [.. ChangesOf(button!.abilityData!)];
        for (int i = 0; i < textLines.Count; i++)
        {
            textLines[i].Object.SetActive(i < changes.Count);
            if (i >= changes.Count) continue;
            textLines[i].Text = $"{Texts.Get(changes[i])} <sprite name=\"{(move > 0 ? "arrow-up" : "arrow-down")}\" tint=1>";
            textLines[i].Color = move > 0 ? fontColorPositive : fontColorNegative;
        }
    }
}
