namespace Figwick.Battle;

/// <summary>
/// <see cref="Pvp"/> is fought online against a person, <see cref="PvpCpu"/> against a profile that the computer plays,
/// <see cref="PvpFriend"/> against a friend. Saves store the numbers.
/// </summary>
public enum BattleType { Normal, Tournament, Challenge, Pvp, PvpCpu, PvpFriend }
