/*
 * Init copies one chip definition onto the card: portrait, quality, name, description and the
 * classes it is restricted to. It keeps no state of its own, so calling it again with another chip
 * overwrites what the earlier call set.
 */
namespace Figwick.Economy;

/// <summary>A chip as it is sold: on a card of bronze, silver or gold, whose back tells what it does and whom it fits.</summary>
public sealed class ModChipBox : Component
{
    static readonly Color _plainOutline = new(152 / 255f, 32 / 255f, 15 / 255f), _goldOutline = new(0, 0, 0);

    public SceneObject front;
    public SceneObject back;
    public ModChipSelectPortrait modchipSelectPortrait;
    public SceneObject modchipBronzeBox;
    public SceneObject modchipSilverBox;
    public SceneObject modchipGoldBox;
    /// <summary>In front and on the back.</summary>
    public List<Label> nameTexts = [];
    public Label modchipDescText;
    public Label modChipClassText;

    public void Init(ModChipDefinition chip)
    {
        modchipSelectPortrait.Init(chip);
        // The three switches are set on each call, so a card left on by an earlier chip goes off.
        // A quality other than these three would show no card.
        modchipBronzeBox.SetActive(chip.quality == ModChipQuality.Common);
        modchipSilverBox.SetActive(chip.quality == ModChipQuality.Rare);
        modchipGoldBox.SetActive(chip.quality == ModChipQuality.Legendary);
        foreach (Label name in nameTexts)
        {
            name.Text = chip.displayName;
            name.OwnStyle.OutlineColor = chip.quality == ModChipQuality.Legendary ? _goldOutline : _plainOutline;
        }
        modchipDescText.Text = VYGParseHelper.GetModChipDescription(chip);
        // Beast and Tech give the texts of BEAST_ONLY and TECH_ONLY with a space between. An empty
        // list gives an empty label, not NONE_ONLY.
        modChipClassText.Text = string.Join(" ", chip.classRestrictions.Select(kind => Texts.Get(OnlyKey(kind))));
    }

    static string OnlyKey(CharacterClass characterClass) => characterClass switch
    {
        CharacterClass.Beast => "BEAST_ONLY",
        CharacterClass.Cute => "CUTE_ONLY",
        CharacterClass.DarkArts => "DARK_ARTS_ONLY",
        CharacterClass.MartialArts => "MARTIAL_ARTS_ONLY",
        CharacterClass.Super => "SUPER_ONLY",
        CharacterClass.Tech => "TECH_ONLY",
        _ => "NONE_ONLY",
    };
}
