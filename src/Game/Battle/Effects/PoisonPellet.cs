namespace Figwick.Battle;

/// <summary>Lands beside a figure and smokes until its poison ends.</summary>
public sealed class PoisonPellet : Component;
