namespace Figwick.Battle;

/// <summary>Something that a side can collect in a battle.</summary>
public abstract class BattlePickup : Component;
