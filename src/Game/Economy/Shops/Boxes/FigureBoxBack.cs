/*
 * Init fills the labels, stat rows and ability slots from one Character and keeps it in _figure,
 * so it must run before a button is handled. AbilityIn then serves both the drawing and the taps:
 * HandleAbilityButtonClick turns the tapped button into its index in abilityButtons and asks for
 * that slot again. A slot drawn with a lock is therefore one that opens no bubble.
 */
namespace Figwick.Economy;

/// <summary>The back of a figure's box: the stats and abilities of the very figure inside. A tap on one of them explains it.</summary>
public sealed partial class FigureBoxBack : Component
{
    const float LockSize = 0.8f;

    public SpriteRenderer figureIconSprite;
    public SpriteRenderer figureClassSprite;
    public Label figureNameText;
    public Label figureLvlText;
    public List<CharacterViewStat> stats = [];
    // One of each for each slot.
    public List<SpriteRenderer> abilityBGSprites = [];
    public List<SpriteRenderer> abilitySprites = [];
    public List<InterfaceItem> abilityButtons = [];

    Character _figure;

    public void Init(Character figure)
    {
        _figure = figure;
        CharacterDefinition kind = figure.characterDefinition;
        figureIconSprite.SpriteName = kind.portraitSprite;
        figureClassSprite.SpriteName = kind.characterClass.iconSprite;
        figureNameText.Text = kind.displayName;
        figureNameText.OwnStyle.FaceColor = kind.shopTextFaceColor;
        figureNameText.OwnStyle.OutlineColor = kind.shopTextOutlineColor;
        figureLvlText.Text = $"{figure.level}";
        foreach (CharacterViewStat stat in stats) stat.Init(figure);
        // The count comes from abilitySprites alone, so abilityBGSprites must be at least as long.
        for (int slot = 0; slot < abilitySprites.Count; slot++) SetAbilityButton(AbilityIn(slot), slot);
    }

    protected override void OnStep() => HideInfoBoxesByTap();

    /// <summary>None while it is locked.</summary>
    AbilityData? AbilityIn(int slot)
    {
        // ElementAtOrDefault doesn't throw outside the list, not even for the -1 that IndexOf
        // gives for an unlisted button.
        if (_figure.characterDefinition.orderedSlots.ElementAtOrDefault(slot) is not { } place) return null;
        // Matched by uid; a figure lacking the slot's ability gets null, hence the lock.
        return _figure.abilities.FirstOrDefault(ability => ability.uid == place.abilityId);
    }

    void SetAbilityButton(AbilityData? ability, int slot)
    {
        abilitySprites[slot].SpriteName = ability?.iconSprite ?? "battle/VYG_battlebar_abilityicon_lock";
        abilitySprites[slot].Scale = new(ability is null ? LockSize : 1);
        abilityBGSprites[slot].SpriteName = AbilityButton.BackingOf(ability, isShiny: false);
    }
}
