namespace Figwick.Battle;

public sealed class BattleResult(bool isVictory)
{
    public bool isVictory = isVictory;
}
