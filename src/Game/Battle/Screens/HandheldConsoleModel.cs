namespace Figwick.Battle;

/// <summary>What a hero's own console looks like.</summary>
public sealed class HandheldConsoleModel : Component
{
    public Animator animator;
    public SceneObject leftFigurePosition;
    public SceneObject centerFigurePosition;
    public SceneObject rightFigurePosition;
    /// <summary>Tells which class beats which.</summary>
    public SceneObject classCircle;
    public SceneObject accessoryRuleText;
    public TeamBonusManager teamBonusManager;
}
