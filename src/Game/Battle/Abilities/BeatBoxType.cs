namespace Figwick.Battle;

public enum BeatBoxType { Heal, AttackUp, Random }
