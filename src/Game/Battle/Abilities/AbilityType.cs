namespace Figwick.Battle;

public enum AbilityType { Attack, BuffOrDebuff, StatusEffect, ActionMeter, Heal, Custom, Transformation, None, DropBuff }
