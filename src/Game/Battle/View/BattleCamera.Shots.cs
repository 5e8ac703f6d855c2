namespace Figwick.Battle;

// The way into a shot and home again. Each view has a framing of its own, which the shot's curves add to. Shots
// call these by their events: the text of the first names the view, whole numbers are the way's length in frames.
public sealed partial class BattleCamera
{
    /// <summary>The angle of the dividing line during a shot.</summary>
    const float ShotAngle = 240;
    const float FramesPerSecond = 60;
    const float TeamSeconds = 0.2f, CatchUpSeconds = 0.5f;
    /// <summary>A shot's frame is higher than a half's, and no wider.</summary>
    const float ShotWidening = 1.3f;

    /// <summary>What the camera makes of the screen. A shot's view begins with the way in, and ends with the way out.</summary>
    enum View
    {
        /// <summary>In its half, where <see cref="UpdateCameraOffsetPosition"/> moves it.</summary>
        Home,
        /// <summary>The other side's shot moves this camera, and brings it home.</summary>
        Led,
        /// <summary>In its half still, but the shot may show a whole team there.</summary>
        Team,
        /// <summary>Leaves a corner to the other side.</summary>
        Portrait,
        Fullscreen,
        /// <summary>Leads the other camera here too, so that the line can go.</summary>
        Merge,
        /// <summary>On its way home.</summary>
        Returning,
    }

    View _view;
    float _angleBefore;
    Quaternion _otherRotationBefore = Quaternion.Identity;
    Vector3 _otherPortraitOffset;
    Sequence? _way;

    public bool isFullscreen => _view == View.Fullscreen;

    bool IsInOwnShot => _view is not (View.Home or View.Led);
    BattleCamera Other => Side.other.camera;

    // How far the line makes room, in parts of the screen's height.
    Vector3 SplitOffset => IsPlayers ? new(0.03f, 0.075f, 0) : new(-0.03f, -0.075f, 0);
    Vector3 FullSplitOffset => IsPlayers ? new(0.16f, 0.075f, 0) : new(-0.16f, -0.075f, 0);

    /// <summary>Takes the view "portrait", "fullscreen", "merge" or "team".</summary>
    public void OffsetIn(AnimationEvent evt)
    {
        // Ends moves that are under way, or the line would remember a place that it was only passing through.
        _way?.Complete();
        Other._way?.Complete();
        _view = evt.Text.ToLowerInvariant() switch
        {
            "portrait" => View.Portrait,
            "fullscreen" => View.Fullscreen,
            "merge" => View.Merge,
            _ => View.Team,
        };
        _angleBefore = splitCameras.angle;
        _otherRotationBefore = Other.camera.Object.LocalRotation;
        if (Side.other.character?.characterDefinition is { } other)
            _otherPortraitOffset = IsPlayers ? other.topRightPortraitOffset : other.bottomLeftPortraitOffset;

        float seconds = evt.Whole / FramesPerSecond;
        switch (_view)
        {
            case View.Portrait:
                Begin(seconds, Place(portrait), portrait.turn);
                MoveLine(SplitOffset, ShotAngle, seconds);
                Lead(Other, Other.Place(Other.aside) + _otherPortraitOffset, Other.aside.turn, seconds);
                break;
            case View.Fullscreen:
                Begin(seconds, Place(fullscreen), fullscreen.turn);
                MoveLine(FullSplitOffset, ShotAngle, seconds);
                break;
            case View.Merge:
                Begin(seconds, Place(fullscreen), fullscreen.turn);
                // The line leaves the other camera little room, since what that passes on its way is nothing to look at.
                MoveLine(FullSplitOffset, ShotAngle, seconds);
                FetchOther(seconds);
                break;
            default:
                Begin(seconds, targetOffsetPosition, targetOffsetRotation);
                break;
        }
        _way!.OnDone(() =>
        {
            if (isFullscreen) Other.EnableCameras(false);
            OffsetInComplete?.Invoke();
        });
        OffsetInStart?.Invoke();
    }

    public void OffsetOut(AnimationEvent evt)
    {
        _way?.Complete();
        Other.EnableCameras(true);
        View left = _view;
        _view = View.Returning;
        float seconds = evt.Whole / FramesPerSecond;
        Begin(seconds, targetOffsetPosition, targetOffsetRotation);
        switch (left)
        {
            case View.Portrait or View.Team:
                MoveLine(Vector3.Zero, _angleBefore, seconds);
                Lead(Other, Other.targetOffsetPosition, Other.targetOffsetRotation, seconds);
                break;
            case View.Fullscreen:
                MoveLine(Vector3.Zero, _angleBefore, seconds);
                break;
            case View.Merge:
                MoveLine(Vector3.Zero, _angleBefore, seconds);
                SendOtherHome(seconds);
                break;
        }
        _way!.OnDone(() =>
        {
            ComeHome();
            if (left is View.Portrait or View.Team) Other.ComeHome();
            OffsetOutComplete?.Invoke();
        });
        OffsetOutStart?.Invoke();
    }

    /// <summary>In the middle of a shot one of the two makes room for a whole team. The other side needs its half back for that.</summary>
    public void ShowTeam(BattleCamera filming)
    {
        if (filming == this)
        {
            Framing framing = _view switch { View.Portrait => portrait, View.Fullscreen or View.Merge => fullscreen, _ => wide };
            Lead(this, Place(framing, framing == wide ? TeamHeight : TeamHeight * ShotWidening), framing.turn, TeamSeconds);
        }
        else if (_view is View.Portrait or View.Team)
        {
            Begin(TeamSeconds, targetOffsetPosition, targetOffsetRotation);
            MoveLine(Vector3.Zero, _angleBefore, TeamSeconds);
            Lead(filming, filming.Place(filming.wide, TeamHeight), filming.wide.turn, TeamSeconds);
        }
    }

    void Begin(float seconds, Vector3 position, Vector3 rotation)
    {
        // Of this component, since whoever shakes the camera ends all tweens of its object.
        _way = new Sequence().Of(this);
        Lead(this, position, rotation, seconds);
    }

    /// <summary>What has changed since the way home began, such as the window's size, counts only now.</summary>
    void ComeHome()
    {
        _view = View.Home;
        UpdateCameraOffsetPosition(CatchUpSeconds, force: false);
    }

    void Lead(BattleCamera led, Vector3 position, Vector3 rotation, float seconds)
    {
        if (led != this) led._view = View.Led;
        Tween.Kill(led.offset);
        Join(led.offset.MoveLocalTo(position, seconds));
        Join(led.offset.RotateLocalTo(rotation, seconds));
    }

    void MoveLine(Vector3 place, float angle, float seconds)
    {
        Join(Tween.To(() => splitCameras.offset, value => splitCameras.offset = value, place, seconds));
        Join(Tween.To(() => splitCameras.angle, value => splitCameras.angle = value, angle, seconds));
    }

    void Join(Tween tween) => _way!.Insert(0, tween.Ease(Ease.InOutSine));

    /// <summary>The other camera flies to this one, which moves on meanwhile.</summary>
    void FetchOther(float seconds)
    {
        SceneObject flying = Other.offset, eye = Other.camera.Object, here = camera.Object;
        Other._view = View.Led;
        Tween.Kill(flying);
        splitCameras.SetMainCamera(camera);
        (Vector3 start, Quaternion startRotation) = (flying.Position, eye.Rotation);
        Tween.To(() => 0, Follow, 1, seconds).Ease(Ease.InOutSine).Late().Of(flying).OnDone(() => splitCameras.InstantMerge(doLock: true));

        void Follow(float part)
        {
            flying.Position = Vector3.Lerp(start, here.Position, part);
            eye.Rotation = Quaternion.Slerp(startRotation, here.Rotation, part);
        }
    }

    void SendOtherHome(float seconds)
    {
        SceneObject flying = Other.offset, eye = Other.camera.Object;
        Tween.Kill(flying);
        flying.Position = camera.Object.Position;
        eye.Rotation = camera.Object.Rotation;
        splitCameras.InstantSplit();
        flying.MoveLocalTo(Other.targetOffsetPosition, seconds).Ease(Ease.InOutSine).Late();
        Tween.To(() => eye.LocalRotation, rotation => eye.LocalRotation = rotation, _otherRotationBefore, seconds)
            .Ease(Ease.InOutSine).Late().Of(flying).OnDone(Other.ComeHome);
    }
}
