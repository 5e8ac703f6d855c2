namespace Figwick.Battle;

public enum AbilityRangeType { None, Melee, Ranged }
