/*
 * Joins the three arrows to the model of the current hero's console. OnCreated takes that model
 * from the pool, hangs it under this object and links both ways: the model's bonus manager gets
 * the arrows, and each arrow gets the spot where its figure stands. Arrows and rule text start
 * hidden, until ShowArrows and SetAccessoryRuleTextActive bring them up.
 */
namespace Figwick.Battle;

/// <summary>The toy on which the team for a battle takes its places. Each hero has one in their own colours.</summary>
public sealed class HandheldConsole : Component
{
    /// <summary>
    /// Each playable hero needs an entry, as the lookup in OnCreated throws on a missing key.
    /// </summary>
    static readonly Dictionary<CityCharacterType, string> _characterHandhelds = new()
    {
        [CityCharacterType.Dovrel] = "HandheldModel_Dovrel_New",
        [CityCharacterType.Pelmot] = "HandheldModel_Pelmot",
        [CityCharacterType.Vessin] = "HandheldModel_Vessin",
        [CityCharacterType.Kolvira] = "HandheldModel_Kolvira",
        [CityCharacterType.Tarnex] = "HandheldModel_Tarnex",
    };

    public PreBattleArrow leftArrow;
    public PreBattleArrow centerArrow;
    public PreBattleArrow rightArrow;

    public HandheldConsoleModel model { get; private set; }
    /// <summary>In the order of the team: whoever stands in the middle fights first.</summary>
    public PreBattleArrow[] arrows { get; private set; } = [];

    public void ShowArrows()
    {
        // Only free places show their arrow; call it again when the team changes, since nothing
        // here listens for that.
        foreach (PreBattleArrow arrow in arrows) arrow.sprite.SetActive(arrow.character is null);
    }

    public void HideArrows()
    {
        foreach (PreBattleArrow arrow in arrows) arrow.sprite.SetActive(false);
    }

    public void SetAccessoryRuleTextActive(bool active) => model.accessoryRuleText.SetActive(active);

    protected override void OnCreated()
    {
        // The middle comes first, so arrows[0] is the place of the first fighter.
        arrows = [centerArrow, leftArrow, rightArrow];
        // The intro brings it in.
        model = ObjectPool.GetObjectFromResource<HandheldConsoleModel>(
            $"Prefabs/PreBattle/{_characterHandhelds[CityCharacter.characterType]}", isActive: false)!;
        model.Object.SetParent(Object);
        // Clears whatever place, turn and size the model had before, so that it sits exactly on
        // this object.
        model.Object.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
        TeamBonusManager bonus = model.teamBonusManager;
        bonus.leftArrow = leftArrow;
        bonus.centerArrow = centerArrow;
        bonus.rightArrow = rightArrow;
        leftArrow.figurePosition = model.leftFigurePosition;
        centerArrow.figurePosition = model.centerFigurePosition;
        rightArrow.figurePosition = model.rightFigurePosition;
        foreach (PreBattleArrow arrow in arrows) arrow.effect.Visible = false;
        HideArrows();
        // Reaches into the model, so it can't come before the model is loaded.
        SetAccessoryRuleTextActive(false);
    }
}
