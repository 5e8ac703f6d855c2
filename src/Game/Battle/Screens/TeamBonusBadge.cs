namespace Figwick.Battle;

/// <summary>What a figure on the console gains by its company.</summary>
public sealed class TeamBonusBadge : Component
{
    public Label text;
    public SpriteRenderer statSprite;
}
