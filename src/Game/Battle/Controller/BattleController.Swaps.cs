namespace Figwick.Battle;

public sealed partial class BattleController
{
    /// <summary>Another model takes the place of the side's present one at once: a figure has changed its form.</summary>
    public void SwapBattleCharacter(BattleCharacter battleCharacter, bool isPlayer) => throw new NotSupportedException("comes with the swaps");

    /// <summary>At the end of the frame.</summary>
    public void ReturnBattleCharacterToPool(BattleCharacter battleCharacter) => throw new NotSupportedException("comes with the swaps");
}
