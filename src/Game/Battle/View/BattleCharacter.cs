namespace Figwick.Battle;

/// <summary>A figure as it stands in the arena.</summary>
public sealed class BattleCharacter : Component
{
    public SceneObject model;

    public Character? character { get; set; }
}
