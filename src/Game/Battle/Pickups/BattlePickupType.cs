namespace Figwick.Battle;

/// <summary>Its numbers travel over the network.</summary>
public enum BattlePickupType { Fire, Heart, Battery }
