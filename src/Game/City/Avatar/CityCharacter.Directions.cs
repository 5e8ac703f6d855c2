namespace Figwick.City;

// Finds the street that the player means by a direction. Angles are measured as on the paths: 0 along x, 90 along z.
public sealed partial class CityCharacter
{
    /// <summary>The width of the cone, in degrees, in which a street counts as going that way.</summary>
    public float angleThreshold = 45;
    /// <summary>A hero who stands this near to a corner can set out into its streets too.</summary>
    public float turningForgiveness = 0.35f;
    /// <summary>A hero who runs still turns back into a street from this far past its corner.</summary>
    public float turningForgivenessMoving = 0.15f;
    /// <summary>A hero who runs ignores a swipe that comes farther than this before a corner.</summary>
    public float minInputDistance = 5;
    public bool useMinInputDistance = true;

    /// <summary>
    /// Finds the open street from this node whose direction is nearest to the angle. The result has no end if no street goes that way.
    /// </summary>
    public PathConnection FindConnectedNode(PathNode? startNodeCheck, float angle)
    {
        PathNode? best = null;
        float leastOff = float.PositiveInfinity;
        for (int i = 0; startNodeCheck && i < startNodeCheck.connectedNodes.Count; i++)
        {
            PathNode node = startNodeCheck.connectedNodes[i];
            float off = MathF.Abs(Maths.DeltaAngle(angle, startNodeCheck.angles[i]));
            if (node.isActive && !node.isTemporary && off <= angleThreshold / 2 && off < leastOff) (best, leastOff) = (node, off);
        }
        return new(best);
    }

    /// <summary>Sends the hero in this direction. Returns false if no street goes that way.</summary>
    /// <param name="fromSwipe">Whether the player asked for it by a swipe, which may come a little before or after the corner.</param>
    public bool Move(float angle, bool fromSwipe)
    {
        PathNode? way = FindConnectedNode(CurrentNode, angle).end;
        if (!CurrentNode || (!way && !fromSwipe)) return false;
        bool hasWay;
        if (IsMoving) hasWay = TurnAtNodeBehind(angle) || TurnAtNodeAhead(way, fromSwipe);
        else hasWay = way ? SetOut(way) : TurnAtNeighbour(angle);
        if (hasWay && fromSwipe) _pathingToTarget = false;
        return hasWay;
    }

    bool TurnAtNodeBehind(float angle)
    {
        PathNode corner = _prevNode!;
        PathNode? way = FindConnectedNode(corner, angle).end;
        if (!way || way == EndOfStreet) return false;
        return DistanceTo(corner) <= Forgiveness(corner, way, turningForgivenessMoving) && SetOut(corner, way);
    }

    bool TurnAtNodeAhead(PathNode? way, bool fromSwipe)
    {
        if (!way) return false;
        if (way == _prevNode) return SetOut(way);
        PathNode corner = CurrentNode!;
        if (useMinInputDistance && DistanceTo(corner) > minInputDistance) return false;

        if (fromSwipe)
        {
            _curPath.Clear();
            ForgetTappedNode();
        }
        float heading = PathNode.AngleBetween(_prevNode!.Object.Position, corner.Object.Position);
        float turn = Maths.DeltaAngle(heading, PathNode.AngleBetween(corner.Object.Position, way.Object.Position));
        if (MathF.Abs(turn) > angleThreshold / 2) _curPath.Add(new(way));
        return true;
    }

    bool TurnAtNeighbour(float angle)
    {
        PathNode here = CurrentNode!;
        foreach (PathNode corner in here.connectedNodes.Where(node => node.isActive).OrderBy(here.GetDistanceToConnectedNode))
        {
            if (here.GetDistanceToConnectedNode(corner) > Forgiveness(here, corner, turningForgiveness)) continue;
            PathNode? way = FindConnectedNode(corner, angle).end;
            if (way) return SetOut(corner, way);
        }
        return false;
    }

    /// <summary>The real node at the end of this street, even while the hero is only going to a temporary one before it.</summary>
    PathNode? EndOfStreet => CurrentNode!.isTemporary ? RealNeighbour(CurrentNode, otherThan: _prevNode) : CurrentNode;

    static float Forgiveness(PathNode node, PathNode neighbour, float usual) =>
        node.overrideTurningForgiveness && node.turningForgivenessOverrideData.Find(entry => entry.pathNode == neighbour) is { } special
            ? special.turningForgiveness
            : usual;
}
