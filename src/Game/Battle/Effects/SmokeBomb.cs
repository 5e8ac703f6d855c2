namespace Figwick.Battle;

public sealed class SmokeBomb : Component
{
    /// <summary>The figure that the smoke hides.</summary>
    public void InitWithCharacter(BattleCharacter battleCharacter) { }
}
