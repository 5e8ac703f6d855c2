namespace Figwick.City;

/// <summary>Where a swipe is measured: on the ground, or on the screen, where up is the world's z. "Both" tries the screen first.</summary>
public enum MoveSwipeType { World, Screen, Both }

// The player steers the hero by swipes, which give a direction, and by taps, which give a place.
public sealed partial class CityCharacter
{
    /// <summary>A tap this near to him means "stop".</summary>
    const float StopRadius = 0.35f;
    const int TapSoundVariants = 4;

    static readonly LayerMask _tappedLayers = LayerMask.Of(Layer.Buildings, Layer.TapSurface);

    readonly RayHit[] _tapped = new RayHit[8];

    /// <summary>Where the last tap sent him: a temporary waypoint, or a real node. He stops there.</summary>
    PathNode? _tappedNode;
    bool _isZooming, _wasPressBlocked;

    public MoveSwipeType moveSwipeType = MoveSwipeType.Screen;
    public TapGesture tapGesture;
    /// <summary>How far below his feet a tap still finds water or sand.</summary>
    public float extraRayDist = 18.5f;

    /// <summary>
    /// Whether the press is meant for something else than the street, such as a talk or a box that it closes: the hero then stays.
    /// </summary>
    bool IsPressForOthers => _wasPressBlocked || !AllowInput || CityView.IsButton(Pointer.PressedOn);

    /// <summary>He goes to the nearest point of the streets that he can reach, and a marker waits for him there.</summary>
    public void MoveToTappedPoint(Vector3 tapPoint)
    {
        StopMove(animate: false, savePosition: false);
        ForgetTappedNode();
        PathNode? target = NearestStreetPoint(tapPoint) switch
        {
            null => null,
            var (place, _, _) when V3Equal(place, Object.Position) => null,
            var (place, from, _) when V3Equal(place, from.Object.Position) => from,
            var (place, _, to) when V3Equal(place, to.Object.Position) => to,
            var (place, from, to) => MakeWaypoint(place, from, to),
        };
        _tappedNode = target;
        if (!target || !MoveToNode(target)) PlayIdleAnimation();
        else ObjectPool.GetObjectFromResource<TapWaypointIndicator>("Prefabs/City/Tap_WaypointIndicator")!.Init(this, target);
    }

    void ListenToGestures()
    {
        tapGesture.Tapped += HandleTapped;
        SwipeManager.Instance?.SwipeOccurred += HandleSwipeOccurred;
        pinchZoomer.ZoomStarted += () => _isZooming = true;
        pinchZoomer.ZoomFinished += () => _isZooming = false;
    }

    void NotePress()
    {
        if (Pointer.Pressed) _wasPressBlocked = !AllowInput || CityView.IsCovered || pinchZoomer.isZoomedOut;
    }

    void HandleSwipeOccurred(SwipeResult swipe)
    {
        if (IsPressForOthers || Pointer.Cancelled || _isZooming || pinchZoomer.isZoomedOut || CityView.IsCovered) return;
        GameUI.instance?.mySquad.HideNow();
        GameSettings settings = GameManager.instance.gameSettings;
        if (settings.swipeSFX is { Length: > 0 } sounds) WXAudioManager.PlaySound($"Audio/SFX/{sounds[Random.Range(0, sounds.Length)]}");
        if (settings.useSwipeFXOnlyOnSwipe) ObjectPool.GetObjectFromResource<SwipeTrail>("Prefabs/GUI/SwipeTrail")!.StartTrail(swipe);

        Vector2 onScreen = swipe.end2D - swipe.start2D;
        if (moveSwipeType != MoveSwipeType.World && Move(MathF.Atan2(onScreen.Y, onScreen.X) * Maths.ToDegrees, fromSwipe: true)) return;
        if (moveSwipeType != MoveSwipeType.Screen) Move(PathNode.AngleBetween(swipe.worldStart, swipe.worldEnd), fromSwipe: true);
    }

    void HandleTapped(Tap tap)
    {
        // The hero stops when the player opens the map or taps on it, and waits while the map is read.
        bool isForMap = CityView.IsPlace(tap.On) ? pinchZoomer.isZoomedOut : tap.On!.Object == GameUI.instance?.magnifyingGlass;
        if (AllowInput && isForMap) StopMove();
        if (IsPressForOthers) return;
        GameUI.instance?.mySquad.HideNow();
        LandmarkIcon? icon = tap.On?.GetComponent<LandmarkIcon>();
        if (icon ? icon.isWithLandmark : tap.On)
        {
            if (tap.On!.GetComponent<CityGlint>()) StopMove();
            return;
        }

        Ray ray = pinchZoomer.thisCamera.ScreenRay(tap.Position);
        float distance = ray.DistanceTo(new(Vector3.UnitY, -Object.Position.Y));
        Vector3 ground = ray.At(distance);
        // He steps to a coin even if that is so near that a click there would mean "stop".
        bool isOnPickup = Query.Hits(ray, _tapped, distance, _pickups) > 0;
        if (isOnPickup) ground = _tapped[0].Object.Position;
        bool isOnHim = !isOnPickup && Vector3.Distance(ground, Object.Position) <= StopRadius;
        if (isOnHim || !AllowTapToMove || pinchZoomer.isZoomedOut || CityView.IsCovered)
        {
            StopMove();
            return;
        }
        // An icon at the edge stands for its landmark, and not for the street that happens to lie behind it.
        if (icon && icon.landmark && EndOfWayTo(icon.landmark.Position) is { } node)
            ground = node.Object.Position;
        else ShowTap(ground, FirstSeen(ray, distance + extraRayDist));
        MoveToTappedPoint(ground);
    }

    /// <summary>The first thing that a tap hits. Taps go through houses that have faded.</summary>
    RayHit? FirstSeen(Ray ray, float reach)
    {
        foreach (RayHit hit in _tapped.AsSpan(0, Query.Hits(ray, _tapped, reach, _tappedLayers)))
            if (!hit.Collider.IsSeeThrough) return hit;
        return null;
    }

    /// <summary>Shows dust, a splash or sand where the player has tapped: on the ground, or on the wall that was hit.</summary>
    static void ShowTap(Vector3 ground, RayHit? hit)
    {
        bool isOnHouse = hit?.Object.Layer == Layer.Buildings;
        TapSurfaceType surface = hit is null || isOnHouse
            ? TapSurfaceType.City
            : hit.Value.Object.GetComponent<TapSurface>()?.surfaceType ?? default;
        (string effect, string? sound) = surface switch
        {
            TapSurfaceType.City => ("Tap_Particle_01", "regualr"),
            TapSurfaceType.Water => ("Tap_Particle_Water", "water"),
            TapSurfaceType.Beach => ("Tap_Particle_Beach", "sand"),
            _ => ("Tap_Particle_01", null),
        };
        SceneObject shown = ObjectPool.GetObjectFromResource($"Prefabs/City/{effect}")!;
        shown.Position = isOnHouse ? hit!.Value.Point : ground;
        shown.Rotation = isOnHouse ? TurnUpTo(hit!.Value.Normal) : Quaternion.Identity;
        if (sound is not null) WXAudioManager.PlaySound($"Audio/SFX/sfx_controls_tap_{sound}_{Random.Range(0, TapSoundVariants) + 1}");
    }

    static Quaternion TurnUpTo(Vector3 normal) => Quaternion.Normalize(new(Vector3.Cross(Vector3.UnitY, normal), 1 + normal.Y));

    (Vector3 Place, PathNode From, PathNode To)? NearestStreetPoint(Vector3 point)
    {
        (Vector3, PathNode, PathNode)? nearest = null;
        float shortest = float.PositiveInfinity;
        foreach (PathNode from in GetReachableNodes().Where(IsWayOn))
            foreach (PathNode to in from.connectedNodes.Where(node => node.isActive && IsWayOn(node)))
            {
                Vector3 start = from.Object.Position, street = to.Object.Position - start;
                Vector3 place = start + street * Math.Clamp(Vector3.Dot(point - start, street) / street.LengthSquared(), 0, 1);
                float distance = Vector3.Distance(place, point);
                if (distance < shortest) (nearest, shortest) = ((place, from, to), distance);
            }
        return nearest;
    }

    /// <summary>
    /// Leaves out the doorstep that the hero stands on. Whoever clicks elsewhere wants him to leave it, though it may be the nearest point.
    /// </summary>
    bool IsWayOn(PathNode node) => !node.isTemporary && !(node == CurrentNode && IsDoorstep(node));

    static bool IsDoorstep(PathNode node) =>
        node.connectedNodes is [var street] && Vector3.Distance(node.Object.Position, street.Object.Position) < StopRadius;

    PathNode MakeWaypoint(Vector3 place, PathNode from, PathNode to)
    {
        Log.Info($"Distance from nearest point: {Vector3.Distance(from.Object.Position, place)}");
        // If the tapped place is in the street where the hero stands, the waypoint is joined to him. Joined to the end of the street behind
        // him, it would send him back there first.
        PathNode here = CurrentNode!;
        bool isSameStreet = here.isTemporary && here.IsNodeConnectedOrBackup(from) && here.IsNodeConnectedOrBackup(to);
        if (isSameStreet && DistanceTo(from) > Vector3.Distance(place, from.Object.Position)) (from, to) = (to, from);

        PathNode waypoint = MakeTemporaryNode("TemporaryWaypointNode", place, isSameStreet ? here : from, to);
        if (isSameStreet) waypoint.SetBackupNode(from);
        waypoint.forceStop = true;
        return waypoint;
    }

    /// <summary>A tapped place is forgotten when he has been sent elsewhere.</summary>
    void CheckTempWaypointStatus()
    {
        if (!IsNodeOnPath(_tappedNode)) ForgetTappedNode();
    }

    /// <summary>Removes the tapped place's temporary node, unless the hero stands on it. That one is removed when he leaves.</summary>
    void ForgetTappedNode()
    {
        if (_tappedNode is { isTemporary: true } && _tappedNode != CurrentNode) Remove(_tappedNode);
        _tappedNode = null;
    }
}
