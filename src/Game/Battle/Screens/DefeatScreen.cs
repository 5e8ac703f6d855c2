namespace Figwick.Battle;

/// <summary>Leads home, or into the same battle again. It needs only to be shown.</summary>
public sealed partial class DefeatScreen : Component;
