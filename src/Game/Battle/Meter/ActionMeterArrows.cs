namespace Figwick.Battle;

/// <summary>Arrows that run along the filled part of a meter whose speed has changed.</summary>
public sealed class ActionMeterArrows : Component
{
    public SceneObject speedDownArrows;
    public SceneObject speedUpArrows;
    public SpriteRenderer speedDownArrowsSprite;
    public SpriteRenderer speedUpArrowsSprite;
    // The arrows show only between them.
    public SceneObject leftMask;
    public SceneObject rightMask;
    public Color speedDownArrowColorChanneling = Color.White;
    public Color speedUpArrowColorChanneling = Color.White;
}
