namespace Figwick.Core;

/// <summary>Something that parts of the game tell each other through the <see cref="EventMessenger"/>.</summary>
public abstract class GameEvent;
