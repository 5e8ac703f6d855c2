namespace Figwick.City;

// Finds the hero's way to a node. The searches keep their notes on the nodes, and wipe them afterwards.
public sealed partial class CityCharacter
{
    readonly Dictionary<PathNode, PathNode> _cameFrom = [];
    /// <summary>What is to happen when he gets there. It is forgotten as soon as he goes elsewhere.</summary>
    (PathNode Node, Action? OnArrival)? _errand;

    /// <summary>Sends the hero to a node. Returns false if no way leads there, or if he stands there already.</summary>
    public bool MoveToNode(PathNode targetNode)
    {
        StopMove(animate: false, savePosition: false);
        if (!CurrentNode) return false;
        _pathingToTarget = SetOut([.. RouteTo(targetNode)]);
        if (!_pathingToTarget) PlayIdleAnimation();
        return _pathingToTarget;
    }

    /// <summary>
    /// Sends the hero to a node, and calls the action when he arrives, or at once if he stands there. Returns false if no way leads there.
    /// </summary>
    public bool MoveToInteractiveNode(PathNode? targetNode, Action? onReachedDestination)
    {
        if (!targetNode)
        {
            Log.Error("MoveToInteractiveNode was given a NULL target node!", this);
            return false;
        }
        _errand = (targetNode, onReachedDestination);
        if (IsMoving || targetNode != CurrentNode) return MoveToNode(targetNode);
        FinishErrandAt(targetNode);
        return true;
    }

    public bool IsNodeOnPath(PathNode? targetNode)
    {
        if (!targetNode) return false;
        foreach (PathConnection step in _curPath)
            if (step.end == targetNode) return true;
        return targetNode == CurrentNode;
    }

    /// <summary>False for the node that he stands on.</summary>
    public bool CanReachNode(PathNode? targetNode, bool allowInactiveNodes = false) =>
        targetNode && targetNode != CurrentNode && GetReachableNodes(allowInactiveNodes).Contains(targetNode);

    /// <summary>The nearest first, beginning with his own.</summary>
    public List<PathNode> GetReachableNodes(bool allowInactiveNodes = false)
    {
        List<PathNode> reached = CurrentNode ? Spread(null, allowInactiveNodes) : [];
        ResetAllNodePathingFields();
        return reached;
    }

    /// <summary>
    /// The end of the hero's way to a place. The way ends before nodes that lead into another scene or a talk. Returns null if the hero is
    /// as near as the streets lead.
    /// </summary>
    public PathNode? EndOfWayTo(Vector3 place)
    {
        PathNode? target = GetReachableNodes().MinBy(node => Vector3.DistanceSquared(node.Object.Position, place));
        if (!target) return null;
        List<PathNode> route = RouteTo(target);
        if (route.FindIndex(static node => node.loadScene || node.teleportToNode || node.triggersConvo is not null) is >= 0 and var way)
            route.RemoveRange(way, route.Count - way);
        return route.LastOrDefault();
    }

    void FinishErrandAt(PathNode node)
    {
        if (_errand is not { } errand || errand.Node != node) return;
        _errand = null;
        errand.OnArrival?.Invoke();
    }

    /// <summary>
    /// Searches the streets outwards from the hero, nearest nodes first, and notes each one's distance. It stops at the target. Returns the
    /// nodes that it has been through. The hero's own node counts even if the story has closed it.
    /// </summary>
    List<PathNode> Spread(PathNode? target, bool allowInactiveNodes = false)
    {
        List<PathNode> reached = [];
        var frontier = new PriorityQueue<PathNode, float>();
        CurrentNode!.distToSource = 0;
        frontier.Enqueue(CurrentNode, 0);
        while (frontier.TryDequeue(out PathNode? node, out _))
        {
            if (node.visited) continue;
            node.visited = true;
            reached.Add(node);
            // Only now is the shortest way to it known. On any other, a hero who stops and goes on could turn round.
            if (node == target) break;
            for (int i = 0; i < node.connectedNodes.Count; i++)
            {
                PathNode next = node.connectedNodes[i];
                float distance = node.distToSource + node.distances[i];
                if (!(next.isActive || allowInactiveNodes) || next.distToSource <= distance) continue;
                next.distToSource = distance;
                frontier.Enqueue(next, distance);
                _cameFrom[next] = node;
            }
        }
        return reached;
    }

    /// <summary>Empty if there is no way, or he stands there.</summary>
    List<PathNode> RouteTo(PathNode target)
    {
        Spread(target);
        List<PathNode> route = [];
        if (float.IsFinite(target.distToSource))
            for (PathNode node = target; node != CurrentNode; node = _cameFrom[node]) route.Insert(0, node);
        ResetAllNodePathingFields();
        return route;
    }

    void ResetAllNodePathingFields()
    {
        foreach (PathNode node in allNodes)
        {
            node.distToSource = float.PositiveInfinity;
            node.visited = false;
        }
        _cameFrom.Clear();
    }
}
