namespace Figwick.Battle;

/// <summary>Pays out what a victory is worth, and leads back to where the battle came from.</summary>
public sealed partial class VictoryScreen : Component
{
    /// <summary>Before it is shown.</summary>
    public void Init(Player player, BattleDefinition? battleDefinition, Mode mode) { }

    /// <summary>After a lesson the story goes on by itself.</summary>
    public enum Mode { Normal, Tutorial }
}
