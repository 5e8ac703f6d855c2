/*
 * Shows one reward for one figure and keeps its numbers up to date while the figure changes. Init
 * binds the card to both and listens to the figure's Updated event; each update runs Refresh,
 * which picks the icons and texts by the type of the reward. Once the card is chosen,
 * LevelUpScreen sets ignoreRefresh to hold the gain on show and calls Select for the new total.
 * Cards are pooled, so one may come to Init still bound to an earlier figure.
 */
using System.Diagnostics.CodeAnalysis;

namespace Figwick.Figures;

/// <summary>A card with a reward that a figure may take.</summary>
public sealed class LevelUpScreenButton : Component, IPoolable
{
    /// <summary>Found on the card's own object, if content doesn't set it.</summary>
    [AllowNull] public InterfaceItem uiItem;
    /// <inheritdoc cref="uiItem"/>
    [AllowNull] public FlatCollider collider2D;
    public Animator animator;
    /// <summary>Behind the icon of an ability.</summary>
    public SpriteRenderer iconBackingSprite;
    public SpriteRenderer iconSprite;
    public SpriteRenderer? modChipSprite;
    public SpriteRenderer? customizeSprite;
    public Label headerText;
    public Label numberText;
    public Label totalText;

    public Character? character { get; private set; }
    public LevelUpReward? reward { get; private set; }
    /// <summary>While it is set, the card doesn't follow its figure.</summary>
    [NotContent] public bool ignoreRefresh { get; set; }

    public void Init(Character? character, LevelUpReward? reward)
    {
        // For the same pair the subscription from before still stands, and nothing is redrawn.
        if (character == this.character && reward == this.reward) return;
        // Lets go of the earlier figure, whose updates would otherwise still redraw this card.
        // Taking off a handler that isn't attached does no harm.
        this.character?.Updated -= Refresh;
        this.character = character;
        this.reward = reward;
        if (character is null || reward is null) return;
        character.Updated += Refresh;
        Refresh();
    }

    public void Refresh()
    {
        if (ignoreRefresh || character is null || reward is null) return;
        LevelUpRewardType type = reward.type;
        iconBackingSprite.Object.SetActive(type == LevelUpRewardType.AbilityUnlock);
        // Stat upgrades and abilities share this icon; ShowStat and ShowAbility put the right
        // sprite in it.
        iconSprite.Object.SetActive(type is LevelUpRewardType.StatUpgrade or LevelUpRewardType.AbilityUnlock);
        modChipSprite?.Object.SetActive(type == LevelUpRewardType.ModChipUnlock);
        customizeSprite?.Object.SetActive(type == LevelUpRewardType.CustomizationUnlock);
        switch (type)
        {
            case LevelUpRewardType.StatUpgrade: ShowStat(character, reward); break;
            case LevelUpRewardType.AbilityUnlock: ShowAbility(character); break;
            case LevelUpRewardType.ModChipUnlock: ShowTexts(Texts.Get("FIGURECUSTOM"), Texts.Get("FIGURECUSTOM2")); break;
            case LevelUpRewardType.CustomizationUnlock: ShowTexts(Texts.Get("ABILITYCUSTOM"), Texts.Get("ABILITYCUSTOM2")); break;
        }
    }

    /// <summary>Shows what has become of the figure's stat.</summary>
    public void Select()
    {
        if (reward is not { type: LevelUpRewardType.StatUpgrade }) return;
        // Read again after the figure has taken the reward, so this is the new total, where
        // ShowStat gave the one before.
        string total = $"<color=#FFFF00>{character!.GetBaseStatPlusOffsetByType(reward.statType)}</color>";
        totalText.Text = Texts.Get("LEVELUP_TOTAL", arguments: [reward.statType.displayName, total]);
        // The second loop runs back, so the label ends at the size it began with.
        totalText.Object.ScaleTo(new Vector3(1.5f, 1.5f, 1), 0.2f).Ease(Ease.OutSine).Loops(2, thereAndBack: true);
    }

    public void ResetObject()
    {
        // Undoes the scale and the disabled collider that LevelUpScreen gives a card. Figure and
        // reward stay bound until the next Init.
        Object.LocalScale = Vector3.One;
        collider2D.Enabled = true;
    }

    protected override void OnCreated()
    {
        uiItem ??= GetComponent<InterfaceItem>()!;
        collider2D ??= GetComponent<FlatCollider>()!;
    }

    /// <summary>
    /// The figure can outlive the card, and its event would go on calling Refresh on a destroyed
    /// one.
    /// </summary>
    protected override void OnDestroyed() => character?.Updated -= Refresh;

    void ShowStat(Character character, LevelUpReward reward)
    {
        CharacterStatType stat = reward.statType;
        int shown = character.GetBaseStatPlusOffsetByType(stat);
        // Promises no more than the stat can still rise: at 48 of at most 50, a reward of 5 shows
        // +2.
        int gain = Math.Min(reward.statValueInt, character.characterDefinition.GetMaxStatByType(stat) - shown);
        iconSprite.SpriteName = stat.iconSprite;
        ShowTexts(stat.displayName, $"+{gain}", Texts.Get("LEVELUP_TOTAL", arguments: [stat.displayName, shown]));
    }

    /// <summary>
    /// Takes the last slot of the kind, as Character.AddLastAbility does, so the card names the
    /// ability that method adds. The two must change together.
    /// </summary>
    void ShowAbility(Character character)
    {
        // Whatever ability the reward names: it is always the last one that a figure learns.
        if (character.characterDefinition.abilitySlots.GetLastItem() is not { } slot) return;
        if (GameManager.instance.abilityDatabase.GetAbility(slot.abilityId) is not { } ability) return;
        iconSprite.SpriteName = ability.iconSprite;
        ShowTexts(
            Texts.Get(ability.abilityNameKey, Sheets.Abilities), VYGParseHelper.GetAbilityEffectText(ability, character, slot.position));
    }

    void ShowTexts(string header, string number, string total = "")
    {
        headerText.Text = header;
        numberText.Text = number;
        totalText.Text = total;
        // Only stat upgrades pass a total. For the others the label is hidden, as it may still be
        // on from the card's last use.
        totalText.Object.SetActive(total != "");
    }
}
