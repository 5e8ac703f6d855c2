/*
 * Puts the player's portrait and the border, plate and number of the given level in place, then
 * stays visible until the wait for the animator's "LevelUp" state ends; Play is an iterator, so
 * nothing happens until it is run as a routine.
 */
namespace Figwick.Versus;

/// <summary>Celebrates the player for a versus level.</summary>
public sealed class LevelUpFeast : Component
{
    public Animator animator;
    public SpriteRenderer portrait, border, plate;
    public Label levelText;

    public IEnumerator<Wait> Play(int level)
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        portrait.SpriteName = Player.instance.pvpData.PortraitSpriteName;
        border.SpriteName = settings.GetBorderSpriteForRank(level);
        plate.SpriteName = settings.GetNumberPlateSpriteForRank(level);
        levelText.Text = $"{level}";
        Object.SetActive(true);
        yield return Wait.ForState(animator, "LevelUp");
        Object.SetActive(false);
    }
}
