namespace Figwick.City;

// The hero walks from node to node in straight lines, and each node may have something happen.
public sealed partial class CityCharacter
{
    /// <summary>The steps after the one that he is on, the next first.</summary>
    readonly List<PathConnection> _curPath = [];
    /// <summary>The real node behind him.</summary>
    PathNode? _prevNode;
    /// <summary>He follows a route to a chosen node, and passes those on the way at which he would otherwise stop.</summary>
    bool _pathingToTarget;
    float _baseMoveSpeed, _segmentLength, _prevTargetCameraFOV;

    /// <summary>Units a second.</summary>
    public float moveSpeed = 2;

    public bool IsMoving { get; private set; }

    public void SetMoveSpeed(float newSpeed)
    {
        moveSpeed = newSpeed;
        if (!animator) return;
        animator.timeScale = moveSpeed / _baseMoveSpeed;
        // A running clip keeps the speed at which it was started, so it is started again.
        string? playing = animator.currentClip?.name;
        PlayIdleAnimation();
        if (playing is not null) animator.Play(playing);
    }

    /// <summary>Stops the hero where he is, on a temporary node. Does nothing while he stands.</summary>
    /// <param name="animate">Off when he is about to run on.</param>
    public void StopMove(bool animate = true, bool savePosition = true)
    {
        if (!IsMoving) return;
        IsMoving = false;
        _curPath.Clear();
        if (animate) PlayIdleAnimation();

        PathNode ahead = CurrentNode!;
        CurrentNode = MakeTemporaryNode("StopNode", Object.Position, _prevNode!, ahead);
        if (ahead.isTemporary)
        {
            CurrentNode.SetBackupNode(RealNeighbour(ahead, otherThan: _prevNode));
            Remove(ahead);
        }
        if (savePosition) City.RecordPosition();
    }

    /// <summary>Sets out on the next step, if he stands and there is one.</summary>
    bool CheckPath()
    {
        PathNode? next = IsMoving || _curPath.Count == 0 ? null : _curPath.Shift()?.end;
        if (!next) return false;
        Leave(CurrentNode!, next);
        CurrentNode = next;
        IsMoving = true;
        _segmentLength = DistanceTo(next);
        _prevTargetCameraFOV = cameraFollow.targetFOV;
        if (next.triggersMusic is { } music && CityController.isStreetHeard)
            City.PlayMusic(IsDay ? music : next.triggersMusicNighttime ?? music, crossFade: true);
        RunTowards(next.Object.Position);
        return true;
    }

    void Leave(PathNode node, PathNode next)
    {
        if (!node.isTemporary)
        {
            if (node.forceStop) node.uiItem?.Enabled = false;
            _prevNode = node;
            return;
        }
        // Of the street's two ends, the one behind the hero is the one that he turns his back to.
        Vector3 heading = next.Object.Position - node.Object.Position;
        _prevNode = node.connectedNodes
            .Where(end => !end.isTemporary && end != next)
            .MinBy(end => Vector3.Dot(end.Object.Position - node.Object.Position, heading)) ?? _prevNode;
        Remove(node);
    }

    /// <summary>What is left of the distance at a node goes into the next step, so that he passes it without a hitch.</summary>
    void Walk(float distance)
    {
        // Nodes that lie on top of each other must not keep him going round for ever.
        const int MostNodesInAFrame = 4;
        for (int i = 0; IsMoving && distance > 0 && i < MostNodesInAFrame; i++)
        {
            float left = DistanceTo(CurrentNode!);
            Object.Position = Vector3.Lerp(Object.Position, CurrentNode!.Object.Position, distance < left ? distance / left : 1);
            OnMoveUpdate(distance < left ? 1 - (left - distance) / _segmentLength : 1);
            distance -= left;
            if (distance >= 0) OnMoveComplete();
        }
    }

    void OnMoveUpdate(float partDone)
    {
        if (CurrentNode!.adjustCameraFOV) cameraFollow.targetFOV = float.Lerp(_prevTargetCameraFOV, CurrentNode.targetCameraFOV, partDone);
    }

    void OnMoveComplete()
    {
        IsMoving = false;
        PathNode node = CurrentNode!;
        CoreGameTutorial.instance?.NotifyReachedNode(node);
        if (node.setTrigger) Player.instance.SetTrigger(node.triggerName);
        if (node.soundPath != "") WXAudioManager.PlaySound(node.soundPath, group: node.soundGroup);
        if (node.triggersConvo is not null && !FlashSaleController.IsOn)
        {
            _curPath.Clear();
            PlayIdleAnimation();
            City.HandleShowDialogue(node.triggersConvo, trackCompletion: true);
            return;
        }

        if (node.teleportToNode) EventMessenger.Instance.Raise(new TeleportEvent(node.teleportNode, stopMovement: false));
        else LeaveCityBy(node);
        if (CurrentNode != node) return;

        if (StopsAt(node)) Halt(node);
        else if (!CheckPath() && !WalkOn(node)) PlayIdleAnimation();
        FinishErrandAt(node);
    }

    /// <summary>Does nothing if the node leads to no other scene.</summary>
    internal void LeaveCityBy(PathNode node)
    {
        if (!node.loadScene || node.loadSceneName == "" || FlashSaleController.IsOn) return;
        EventMessenger.Instance.Raise(new ExitCityEvent(node.loadSceneName, node.startAtNodeNamed, node.startFacingRight));
    }

    bool StopsAt(PathNode node)
    {
        if (_pathingToTarget && _curPath.Count > 0) return false;
        // The hero stops here even if the person whom he came for has gone. Otherwise he would run on, and round the block for ever.
        if (node == _tappedNode || node == _errand?.Node) return true;
        bool isNobodyIn = node.uiItem?.GetComponent<CityNPC>() is { } person && !person.timeOfDay.Includes(IsDay);
        return node.forceStop && !FlashSaleController.IsOn && !isNobodyIn;
    }

    void Halt(PathNode node)
    {
        _curPath.Clear();
        ForgetTappedNode();
        PlayIdleAnimation();
        City.RecordPosition();
        if (node.forceStop) node.uiItem?.Enabled = true;
    }

    /// <summary>
    /// Lets the hero run on past a node: straight ahead, or else round a bend. At a fork he stops, and the player decides.
    /// </summary>
    bool WalkOn(PathNode node)
    {
        if (Move(PathNode.AngleBetween(_prevNode!.Object.Position, node.Object.Position), fromSwipe: false)) return true;
        if (node.forceStop || node.connectedNodes.Count(way => !way.isTemporary) != 2) return false;
        return RealNeighbour(node, otherThan: _prevNode) is { isActive: true } next && SetOut(next);
    }

    /// <summary>Gives up whatever way he was on, and sets out along these nodes.</summary>
    bool SetOut(params ReadOnlySpan<PathNode> nodes)
    {
        IsMoving = false;
        _curPath.Clear();
        foreach (PathNode node in nodes) _curPath.Add(new(node));
        return CheckPath();
    }

    static PathNode? RealNeighbour(PathNode node, PathNode? otherThan) =>
        node.connectedNodes.Find(way => !way.isTemporary && way != otherThan);

    /// <summary>Makes a node between two others, whose own connection stays as it is.</summary>
    static PathNode MakeTemporaryNode(string name, Vector3 place, PathNode oneSide, PathNode otherSide)
    {
        PathNode node = new SceneObject(name) { Position = place }.AddComponent<PathNode>();
        node.isTemporary = true;
        allNodes.Add(node);
        Link(oneSide, otherSide);
        Link(otherSide, oneSide);
        return node;

        // The angles are taken from the street: a node that lies right on top of its neighbour has no direction to it.
        void Link(PathNode side, PathNode opposite)
        {
            (Vector3 end, Vector3 otherEnd) = (side.Object.Position, opposite.Object.Position);
            node.AddConnectedNode(side, PathNode.AngleBetween(otherEnd, end), Vector3.Distance(place, end));
            side.AddConnectedNode(node, PathNode.AngleBetween(end, otherEnd), Vector3.Distance(place, end));
        }
    }

    void Remove(PathNode temporary)
    {
        foreach (PathNode neighbour in temporary.connectedNodes) neighbour.RemoveConnectedNode(temporary);
        allNodes.Remove(temporary);
        temporary.Object.Destroy();
        if (temporary == _tappedNode) _tappedNode = null;
    }
}
