namespace Figwick.Story;

/// <summary>One row of a list of things to collect. Whoever shows the mission fills it.</summary>
public sealed class MissionCollect : Component
{
    /// <summary>A figure's portrait, or a class's icon.</summary>
    public SpriteRenderer iconSprite;
    public SceneObject checkmark;
    public Label nameText;
    /// <summary>How many are still needed.</summary>
    public Label? countText;
    /// <summary>Shown only where a class is the one thing asked for.</summary>
    public Label? figsText;
}
