namespace Figwick.Battle;

/// <summary><see cref="All"/> is the whole party of a side, <see cref="SelfAndTarget"/> the target and the caster.</summary>
public enum TargetCount { Self, Single, All, SelfAndTarget }
