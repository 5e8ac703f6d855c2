namespace Figwick.Versus;

/// <summary>The faces that the player can make at the opponent.</summary>
public sealed class EmoteUI : Component;
