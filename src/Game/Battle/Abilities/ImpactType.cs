namespace Figwick.Battle;

/// <summary>How heavily a hit shakes its target.</summary>
public enum ImpactType { None, Small, Normal }
