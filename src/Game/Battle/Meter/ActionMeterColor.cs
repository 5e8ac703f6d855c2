namespace Figwick.Battle;

/// <summary>Green is the player's.</summary>
public enum ActionMeterColor { Green, Red }
