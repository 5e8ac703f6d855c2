namespace Figwick.Battle;

// The way into a shot and home again. While it is away the shot alone says where the camera stands, as seen from the rig. Shots
// call these by their events: the text of the first is the mode, whole numbers are the way's length in frames.
public sealed partial class BattleCamera
{
    /// <summary>The angle of the dividing line during a shot.</summary>
    const float ShotAngle = 240;
    const float FramesPerSecond = 60;
    const float TeamSeconds = 0.2f;
    const float TeamZoom = 0.62f, TeamTilt = 4;

    /// <summary>From the beginning of the way in to the end of the way out.</summary>
    bool _isAway;
    string _mode = "";
    float _angleBefore;
    Quaternion _otherRotationBefore = Quaternion.Identity;
    Vector3 _otherPortraitOffset;
    Sequence? _way;

    [NotContent]
    public bool isFullscreen { get; set; }

    BattleCamera Other => Side.other.camera;

    // How far the line makes room, in parts of the screen's height.
    Vector3 SplitOffset => IsPlayers ? new(0.03f, 0.075f, 0) : new(-0.03f, -0.075f, 0);
    Vector3 FullSplitOffset => IsPlayers ? new(0.16f, 0.075f, 0) : new(-0.16f, -0.075f, 0);

    /// <summary>
    /// "portrait" leaves a corner to the other side, "fullscreen" nothing; "merge" also leads the other camera here, so that the
    /// line can go. With "team" it stays where it is.
    /// </summary>
    public void OffsetIn(AnimationEvent evt)
    {
        // Or the line would remember a place that it was only passing through.
        _way?.Complete();
        Other._way?.Complete();
        _isAway = true;
        (_mode, _angleBefore, _otherRotationBefore) = (evt.Text.ToLowerInvariant(), splitCameras.angle, Other.camera.Object.LocalRotation);
        if (Side.other.character?.characterDefinition is { } other)
            _otherPortraitOffset = IsPlayers ? other.topRightPortraitOffset : other.bottomLeftPortraitOffset;

        float seconds = evt.Whole / FramesPerSecond;
        if (_mode == "team") Begin(seconds, targetOffsetPosition, targetOffsetRotation);
        else Begin(seconds, Vector3.Zero, Vector3.Zero);
        switch (_mode)
        {
            case "portrait":
                Tween.Kill(Other.offset);
                MoveLine(SplitOffset, ShotAngle, seconds);
                Join(Other.offset.MoveLocalTo(Other.portraitPosition + _otherPortraitOffset, seconds));
                break;
            case "fullscreen":
                MoveLine(FullSplitOffset, ShotAngle, seconds);
                isFullscreen = true;
                break;
            case "merge":
                FetchOther(seconds);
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
        float seconds = evt.Whole / FramesPerSecond;
        Begin(seconds, targetOffsetPosition, targetOffsetRotation);
        switch (_mode)
        {
            case "portrait" or "team":
                Tween.Kill(Other.offset);
                MoveLine(Vector3.Zero, _angleBefore, seconds);
                Join(Other.offset.MoveLocalTo(Other.targetOffsetPosition, seconds));
                Join(Other.offset.RotateLocalTo(Other.targetOffsetRotation, seconds));
                Join(Other.ZoomTo(1, seconds));
                Join(ZoomTo(1, seconds));
                break;
            case "fullscreen":
                MoveLine(Vector3.Zero, _angleBefore, seconds);
                isFullscreen = false;
                break;
            case "merge":
                SendOtherHome(seconds);
                break;
        }
        _way!.OnDone(() =>
        {
            _isAway = false;
            Other.camera.Mask = Other._mask;
            OffsetOutComplete?.Invoke();
        });
        OffsetOutStart?.Invoke();
    }

    /// <summary>
    /// In the middle of a shot one of the two makes room for a whole team. The other side needs its half back for that; a shot
    /// that takes the screen has room for its own.
    /// </summary>
    public void ShowTeam(BattleCamera filming)
    {
        if (_mode != "team" && (_mode != "portrait" || filming == this)) return;
        if (filming != this)
        {
            Tween.Kill(filming.offset);
            _way = new();
            MoveLine(Vector3.Zero, _angleBefore, TeamSeconds);
        }
        // One side's figure may swing its fists where the other's camera stands.
        Join(filming.offset.MoveLocalTo(filming.targetOffsetPosition + Vector3.UnitZ, TeamSeconds));
        // Away from the line, which would hide them.
        Vector3 tilt = new(filming.IsPlayers ? -TeamTilt : TeamTilt, 0, 0);
        Join(filming.offset.RotateLocalTo(filming.targetOffsetRotation + tilt, TeamSeconds));
        Join(filming.ZoomTo(TeamZoom, TeamSeconds));
    }

    void Begin(float seconds, Vector3 position, Vector3 rotation)
    {
        Tween.Kill(offset);
        _way = new();
        Join(offset.MoveLocalTo(position, seconds));
        Join(offset.RotateLocalTo(rotation, seconds));
    }

    void MoveLine(Vector3 place, float angle, float seconds)
    {
        Join(Tween.To(() => splitCameras.offset, value => splitCameras.offset = value, place, seconds));
        Join(Tween.To(() => splitCameras.angle, value => splitCameras.angle = value, angle, seconds));
    }

    Tween ZoomTo(float zoom, float seconds) => Tween.To(() => camera.Zoom, value => camera.Zoom = value, zoom, seconds);

    void Join(Tween tween) => _way!.Insert(0, tween.Ease(Ease.InOutSine));

    /// <summary>The other camera flies to this one, which moves on meanwhile.</summary>
    void FetchOther(float seconds)
    {
        SceneObject flying = Other.offset, eye = Other.camera.Object, here = camera.Object;
        Tween.Kill(flying);
        splitCameras.SetMainCamera(camera);
        (Vector3 start, Quaternion startRotation) = (flying.Position, eye.Rotation);
        Tween.To(() => 0, Follow, 1, seconds).Ease(Ease.InOutSine).Late().Of(flying).OnDone(() => splitCameras.InstantMerge(doLock: true));

        void Follow(float part)
        {
            flying.Position = Vector3.Lerp(start, here.Position, part);
            eye.Rotation = Quaternion.Slerp(startRotation, here.Rotation, part);
            // It has turned its back on its own half.
            if (part > 0.5f) Other.camera.Mask = _mask;
        }
    }

    void SendOtherHome(float seconds)
    {
        SceneObject flying = Other.offset, eye = Other.camera.Object;
        Tween.Kill(flying);
        (flying.Position, eye.Rotation) = (camera.Object.Position, camera.Object.Rotation);
        splitCameras.InstantSplit();
        flying.MoveLocalTo(Other.targetOffsetPosition, seconds).Ease(Ease.InOutSine).Late();
        Tween.To(() => eye.LocalRotation, Turn, _otherRotationBefore, seconds).Ease(Ease.InOutSine).Late().Of(flying);

        void Turn(Quaternion rotation)
        {
            eye.LocalRotation = rotation;
            bool isHalfWay = Quaternion.Dot(rotation, _otherRotationBefore) > MathF.Sqrt(0.5f);
            Other.camera.Mask = isHalfWay ? Other._mask : _mask;
        }
    }
}
