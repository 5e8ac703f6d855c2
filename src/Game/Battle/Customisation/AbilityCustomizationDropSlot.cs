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
            { type: AbilityType.StatusEffect } => ChangeOf(ability.statusEffect, ability.GetStatusEffectData()),
            // What fills a fixed part of the bar does so everywhere.
            { type: AbilityType.ActionMeter, actionMeterEffect: ActionMeterEffect.Fill, floatValue1: 0 } => "AMOUNT",
            { type: AbilityType.DropBuff } => "AMOUNT",
            _ => null,
        };
        return new[] { first, ChangeOf(ability.secondaryStatusEffect, ability.secondaryStatusEffectData) }.OfType<string>().Distinct();
    }

    static string? ChangeOf(StatusEffectName effect, StatusEffectData? values) => effect switch
    {
        // Whatever these do, they do it the same at every place.
        StatusEffectName.None or StatusEffectName.CharacterStatBuff or StatusEffectName.OmrikCoin
            or StatusEffectName.HealOverTime or StatusEffectName.ActionMeterFiller => null,
        StatusEffectName.ActionMeterDisabler => "STUN",
        StatusEffectName.AttackDrone or StatusEffectName.AttackMinion or StatusEffectName.Poison or StatusEffectName.RemoteBomb => "DAMAGE",
        StatusEffectName.BuffDropper or StatusEffectName.ActionMeterDepleter or StatusEffectName.ActionMeterFreeze
            or StatusEffectName.Fear => "AMOUNT",
        StatusEffectName.TeamStatBuff => values!.rangedIntValue1.GetInterpolatedValue(0.5f) switch
        {
            > 0 => "BUFF",
            < 0 => "DEBUFF",
            _ => "DURATION",
        },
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
