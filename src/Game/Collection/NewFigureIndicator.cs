/*
 * Reads the count from the player whenever the badge is enabled and at each change of the
 * collection, and hides badge and number at zero.
 */
namespace Figwick.Collection;

/// <summary>A badge that counts the figures at which the player hasn't looked yet.</summary>
public sealed class NewFigureIndicator : Component
{
    public Label numberText;
    public SpriteRenderer badge;

    public void UpdateNewFiguresAmount()
    {
        int count = Player.instance.totalNewCharacters;
        badge.Enabled = count > 0;
        numberText.Object.SetActive(count > 0);
        numberText.Text = $"{count}";
    }

    protected override void OnEnabled()
    {
        Player.instance.CharacterCollectionChanged += UpdateNewFiguresAmount;
        // Changes made while it was disabled went unheard.
        UpdateNewFiguresAmount();
    }

    protected override void OnDisabled() => Player.instance.CharacterCollectionChanged -= UpdateNewFiguresAmount;
}
