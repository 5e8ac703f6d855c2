namespace Figwick.City;

/// <summary>
/// The hero that the player walks the city as. He is always on a node of the paths or on the way to one; where he stops between two,
/// he makes a temporary one. This file has his start, his place and his frame; the others are named after their concerns.
/// </summary>
public sealed partial class CityCharacter : Component
{
    /// <summary>Frames after the start in which the city may still open or bar nodes.</summary>
    const int SettlingFrames = 5;
    /// <summary>Saves round his place to a tenth.</summary>
    const float PlaceTolerance = 0.1f;

    readonly Holders _inputHolders = new();

    /// <summary>Standing: the one he stands on. Walking: the one ahead.</summary>
    public PathNode? CurrentNode { get; private set; }
    public PathNode? startNode { get; private set; }

    /// <summary>Whether the hero obeys swipes and taps. He doesn't while anybody holds his input.</summary>
    public bool AllowInput => !_inputHolders.Any;
    /// <summary>Off, he can be moved by swipes, but not by taps.</summary>
    public bool AllowTapToMove { get; set; } = true;

    static CityController City => CityController.instance!;
    static List<PathNode> allNodes => City.allNodes;
    static CameraPinchZoomer pinchZoomer => City.pinchZoomer;
    static CameraFollow cameraFollow => pinchZoomer.cameraFollow;
    static bool IsDay => Communicator.IsDay;

    public static bool V3Equal(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 0.0001f;

    /// <summary>The hero ignores swipes and taps until the same holder releases him.</summary>
    public void HoldInput(object holder) => _inputHolders.Add(holder);
    public void ReleaseInput(object holder)
    {
        if (!_inputHolders.Remove(holder) || !AllowInput) return;
        // The press that ends a lesson's words must not send him to whoever stands behind them.
        CityView.LetGoOfStreet();
    }

    /// <summary>Waits until the player has answered. The hero obeys neither swipes nor taps meanwhile.</summary>
    public IEnumerator<Wait> AwaitAnswer(PopupDialog question)
    {
        HoldInput(question);
        try
        {
            yield return Wait.ForInactive(question.Object);
        }
        finally
        {
            ReleaseInput(question);
        }
    }

    /// <summary>Puts him on a node, and ends whatever way he was on.</summary>
    public void SetPosition(PathNode targetNode)
    {
        if (IsMoving) PlayIdleAnimation();
        IsMoving = false;
        _curPath.Clear();
        UpdateCurrentNode(targetNode);
        _prevNode = targetNode;
        Object.Position = targetNode.Object.Position;
        if (targetNode.forceStop) targetNode.uiItem?.Enabled = true;
        if (targetNode.adjustCameraFOV) cameraFollow.targetFOV = targetNode.targetCameraFOV;
        if (cameraFollow.follow == Object) cameraFollow.JumpToGoal();
    }

    public void UpdateCurrentNode(PathNode pathNode)
    {
        if (CurrentNode is { isTemporary: true } left && left != pathNode) Remove(left);
        CurrentNode = pathNode;
    }

    /// <summary>
    /// Puts him on the nearer open end of the street that he stands on. A node may be nearer still that no street leads to: across the
    /// water, or behind a wall.
    /// </summary>
    public void UpdateStartNode()
    {
        List<PathNode> open = [.. allNodes.Where(node => node && node.isActive)];
        if (open.Count == 0) return;
        float toStreet = open.Min(DistanceToStreetsOf);
        startNode = open.Where(node => DistanceToStreetsOf(node) < toStreet + PlaceTolerance).MinBy(DistanceTo)!;
        SetPosition(startNode);
    }

    protected override void OnCreated() => characterType = TypeOfSkin;

    protected override void OnStart()
    {
        _baseMoveSpeed = moveSpeed;
        _idleSFXTimer = delayOnIdleVO;
        cameraFollow.follow ??= Object;
        City.viewDeobstructer?.AddTarget(Object);
        if (GetComponent<TransformLink>() is { } link)
        {
            link.LinkTo = pinchZoomer.Object;
            link.ignoreDisable = true;
        }
        UpdateCityCharacter();
        ListenToGestures();
        Communicator.instance?.StartDayTime += HandleDayNightChanged;
        Communicator.instance?.StartNightTime += HandleDayNightChanged;
        StartRoutine(Settle());
    }

    protected override void OnStep()
    {
        if (CityView.IsTitleShown) return;
        NotePress();
        if (IsMoving && CityView.IsAnswerAwaited) StopMove();
        Walk(moveSpeed * Time.Delta);
        CollectPickups();
        CountDownToIdleLine();
        if (!IsNodeOnPath(_errand?.Node)) _errand = null;
        CheckTempWaypointStatus();
    }

    IEnumerator<Wait> Settle()
    {
        UpdateStartNode();
        for (int i = 0; i < SettlingFrames; i++) yield return Wait.EndOfFrame;
        if (!IsMoving) UpdateStartNode();
    }

    float DistanceTo(PathNode node) => Vector3.Distance(Object.Position, node.Object.Position);

    float DistanceToStreetsOf(PathNode node)
    {
        float nearest = DistanceTo(node);
        foreach (PathNode end in node.connectedNodes)
            if (end && end.isActive) nearest = Math.Min(nearest, DistanceToStreet(node.Object.Position, end.Object.Position));
        return nearest;
    }

    float DistanceToStreet(Vector3 start, Vector3 end)
    {
        Vector3 way = end - start;
        float passed = way == Vector3.Zero ? 0 : Math.Clamp(Vector3.Dot(Object.Position - start, way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(Object.Position, start + way * passed);
    }
}
