namespace Figwick.Modes;

/// <summary>A lunch box that opens on a roulette, and then tells what the tofu that was drawn is good for.</summary>
public sealed class TournamentTofuBox : Component
{
    static readonly Dictionary<TournamentTofuType, (string Sprite, string NameKey)> _tofus = new()
    {
        [TournamentTofuType.SingleHeal] = ("menu_tournament_tofu_heal", "HEAL_TOFU"),
        [TournamentTofuType.TeamHeal] = ("menu_tournament_tofu_teamheal", "TEAM_HEAL"),
        [TournamentTofuType.Revive] = ("menu_tournament_tofu_revive", "REVIVE_TOFU"),
        [TournamentTofuType.Spicy] = ("menu_tournament_tofu_spicy", "SPICY_TOFU"),
    };

    public Animator animator;
    public ToolkitSpriteRoulette roulette;
    public SpriteRenderer tofuSprite;
    public Label tofuNumberText, tofuHeaderText, tofuDescriptionText;
    /// <summary>Asks for a figure.</summary>
    public SceneObject chooseGrp;

    /// <summary>Ends when it can be read.</summary>
    public Wait Show(TournamentTofuType type, int amount)
    {
        (string sprite, string nameKey) = _tofus[type];
        tofuSprite.SpriteName = sprite;
        tofuHeaderText.Text = Texts.Get(nameKey);
        tofuDescriptionText.Text = Texts.Get(nameKey + "_DESC");
        tofuNumberText.Text = $"{amount}";
        tofuNumberText.Object.Parent!.SetActive(type != TournamentTofuType.Revive);
        chooseGrp.SetActive(type is TournamentTofuType.SingleHeal or TournamentTofuType.Revive);
        return Wait.ForState(animator, "Selected");
    }

    protected override void OnCreated() => roulette.spriteNames = [.. _tofus.Values.Select(tofu => tofu.Sprite)];
}
