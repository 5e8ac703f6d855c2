namespace Figwick.Battle;

/// <summary>The last boss.</summary>
public sealed class PlayerAI_Grevane : PlayerAI;
