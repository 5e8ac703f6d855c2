namespace Figwick.Battle;

public enum StatusEffectType { None, Buff, Debuff }
