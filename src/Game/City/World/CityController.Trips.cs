namespace Figwick.City;

// Across the city in one cut: by a pad, by the whale, or in the hands of the police.
public sealed partial class CityController
{
    const float TeleportFade = 0.4f, ClimbFade = 0.8f;
    const float OnThePad = 0.3f;
    const float TripTime = 2;

    public SceneObject? vorlanTowerTeleporterObj;
    public SceneObject? vorlanTowerTeleporterReturnObj;
    public PathNode? vorlanTowerPathNode;
    public PathNode? jailOutsideStartPosition;
    public PathNode? jailInsideStartPosition;
    public PathNode? cityBeachDockPosition;

    bool _isTeleporting;
    /// <summary>Where the whale or the police are taking the hero just now.</summary>
    PathNode? _destination;

    public bool isTraveling => _destination != null;

    public void HandleOnVorlanTowerTeleport() => StartTeleporter(vorlanTowerTeleporterObj!, vorlanTowerPathNode!);
    public void HandleOnVorlanTowerTeleportToCity() => StartTeleporter(vorlanTowerTeleporterReturnObj!, cityStartPathNode);

    public void TravelToJail(bool insideJail)
    {
        if (isTraveling) return;
        StartRoutine(insideJail
            ? Travel(TravelCover.Bars, jailInsideStartPosition!)
            : Travel(TravelCover.Whale, jailOutsideStartPosition!));
    }

    public void TravelToCity()
    {
        if (!isTraveling && !pinchZoomer.isZoomedOut) StartRoutine(Travel(TravelCover.Whale, cityBeachDockPosition!));
    }

    void HandleTeleportEvent(TeleportEvent evt)
    {
        if (evt.pathNode) StartRoutine(TeleportSequence(evt.pathNode, evt.stopMovement));
    }

    void StartTeleporter(SceneObject pad, PathNode targetNode)
    {
        if (pinchZoomer.isZoomedOut || !CanPlayerInteract() || GetNearestPathNodeToPosition(pad.Position) is not { } padNode) return;
        pad.GetComponent<Animator>()?.Play("City_waypoint_tap", 0);
        bool isOnPad = cityCharacter.CurrentNode == padNode && IsHeroWithin(OnThePad, padNode.Object);
        WXAudioManager.instance?.PlayClipFromResources("Audio/SFX/sfx_rpx_boing", WXAudioManager.SFX_GROUP, volume: isOnPad ? 0.5f : 1);
        if (isOnPad) InteractWithTowerTeleport(targetNode);
        else cityCharacter.MoveToInteractiveNode(padNode, () => InteractWithTowerTeleport(targetNode));
    }

    void InteractWithTowerTeleport(PathNode targetNode)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_city_teleporter");
        StartRoutine(TeleportSequence(targetNode, stopMovement: true));
    }

    /// <param name="isClimb">Up a ladder or the like: that takes longer, and isn't worth a save.</param>
    public IEnumerator<Wait> TeleportSequence(PathNode targetNode, bool stopMovement, bool isClimb = false)
    {
        if (isLeaving || _isTeleporting) yield break;
        _isTeleporting = true;
        if (!isClimb) RecordWhereabouts();
        var trip = new object();
        cityCharacter.HoldInput(trip);
        if (stopMovement) cityCharacter.StopMove();
        GameUI.instance?.FadeInBlackness();
        yield return Wait.Seconds(isClimb ? ClimbFade : TeleportFade);

        CameraFollow follow = pinchZoomer.cameraFollow;
        follow.approach = false;
        MoveHeroTo(targetNode);
        UpdateCityLocation();
        PlayCurrentLocationMusic(crossFade: true);
        GameUI.instance?.FadeOutBlackness();
        yield return Wait.EndOfFrame;

        follow.approach = true;
        cityCharacter.ReleaseInput(trip);
        _isTeleporting = false;
    }

    IEnumerator<Wait> Travel(string coverPath, PathNode destination)
    {
        _destination = destination;
        cityCharacter.HoldInput(destination);
        cityCharacter.StopMove();
        // The destination is saved before the trip. If the game ends on the way, it must go on there, since nobody is arrested twice.
        RecordWhereabouts();
        yield return Wait.Until(static () => !MissionRewards.areShown);
        using (var cover = new TravelCover(coverPath))
        {
            yield return cover.UntilClosed();
            MoveHeroTo(destination);
            yield return Wait.Seconds(TripTime);

            UpdateCityLocation();
            PlayCurrentLocationMusic(crossFade: true);
            yield return cover.Open();
        }
        cityCharacter.ReleaseInput(destination);
        _destination = null;
    }

    /// <summary>Puts the hero there in one cut, and notes the place for the save.</summary>
    public void MoveHeroTo(PathNode node)
    {
        cityCharacter.SetPosition(node);
        cityCharacter.StopMove();
        RecordPosition();
        ReconsiderWay();
    }
}
