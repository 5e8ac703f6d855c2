namespace Figwick.Economy;

/// <summary>What a patrol does at the end of a path that is closed. An open one is always walked there and back.</summary>
public enum PatrolLoopType { Loop, PingPong }

/// <summary>The way along which a boost patrols. A path is closed if it ends with the node that it begins with.</summary>
/// <param name="speed">Units a second.</param>
public sealed record Patrol(PathNode[] path, PathNode spawnNode, bool startMovingTowardStartNode, PatrolLoopType loopType, float speed)
{
    public bool isOnPath => path.Contains(spawnNode);

    /// <summary>The nodes that it goes to, for ever. It needs a path of two or more.</summary>
    public IEnumerable<PathNode> Stops()
    {
        int last = path.Length - 1, index = Array.IndexOf(path, spawnNode), direction = startMovingTowardStartNode ? -1 : 1;
        bool goesRound = loopType == PatrolLoopType.Loop && path[0] == path[last];
        while (true)
        {
            if (index == (direction > 0 ? last : 0))
            {
                if (goesRound) index = last - index;
                else direction = -direction;
            }
            index += direction;
            yield return path[index];
        }
    }
}
