namespace Figwick.Battle;

public enum ActionMeterEffect { Speed, Block, Fill, SpeedBonus, Disable }
