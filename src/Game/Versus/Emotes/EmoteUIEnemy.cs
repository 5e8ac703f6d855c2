namespace Figwick.Versus;

/// <summary>The opponent's faces.</summary>
public sealed class EmoteUIEnemy : Component;
