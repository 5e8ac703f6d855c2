namespace Figwick.Battle;

/// <summary>Who plays the opponent: the computer, the boss, or the other player over the network.</summary>
public enum PlayerAIType { Default, Grevane, Network }
