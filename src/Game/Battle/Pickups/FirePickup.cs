namespace Figwick.Battle;

public sealed class FirePickup : BattlePickup
{
    public int attackUpAmount { get; set; }
}
