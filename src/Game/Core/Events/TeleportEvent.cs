namespace Figwick.Core;

public sealed class TeleportEvent(PathNode? pathNode, bool stopMovement) : GameEvent
{
    public PathNode? pathNode { get; } = pathNode;
    public bool stopMovement { get; } = stopMovement;
}
