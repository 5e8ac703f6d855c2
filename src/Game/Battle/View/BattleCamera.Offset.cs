/*
 * Works out where the camera's offset object belongs while it films its own half, and moves it
 * there. The place is a sum: a framing, set for the height that must fit, plus the character's own
 * offset, chosen by side, flight and zoom. Both targets are computed at each read, so whatever
 * changes them must be followed by UpdateCameraOffsetPosition. Shots read the same targets for
 * their way home.
 */
namespace Figwick.Battle;

// Where the camera stands between shots.
public sealed partial class BattleCamera
{
    /// <summary>A figure of this height fills its frame. Smaller ones are brought nearer, but still look smaller.</summary>
    const float FullHeight = 3.1f, Nearing = 0.6f;
    /// <summary>The divider is aslant, so what is wide needs height too.</summary>
    const float HeightPerWidth = 1.05f;

    // Where the offset belongs right now; the rotation in degrees.
    public Vector3 targetOffsetPosition => Place(StandingFraming, RoomAround) + Target.Position;
    public Vector3 targetOffsetRotation => StandingFraming.turn + Target.Rotation;

    /// <summary>
    /// The null check has to come first, since IsZoomedOut reads the character.
    /// </summary>
    Framing StandingFraming => character is not null && IsZoomedOut ? wide : standing;
    float RoomAround
    {
        // The least height to show; 0 leaves it to FigureHeight. For a figure of 3.1, flight asks
        // for 4.4, which outdoes the 4 of a zoomed-out frame.
        get
        {
            if (character is null) return 0;
            float roomInFlight = IsHigh ? FigureHeight + FlightRoom : 0;
            return IsZoomedOut ? Math.Max(ZoomedOutHeight, roomInFlight) : roomInFlight;
        }
    }

    /// <summary>
    /// Goes 0.6 of the way from 3.1 to the figure's size: one 2 high and 1 wide counts as 2.44. One
    /// 4 wide needs 4.2 and counts as 3.76.
    /// </summary>
    float FigureHeight => Side.character
        ? float.Lerp(FullHeight, Math.Max(Side.character.size.Y, Side.character.size.X * HeightPerWidth), Nearing) : FullHeight;

    (Vector3 Position, Vector3 Rotation) Target => character switch
    {
        null => default,
        { } shown when IsZoomedOut => IsHigh ? HighAndFarFrom(shown) : FarFrom(shown),
        { } shown => IsHigh ? HighFrom(shown) : CloseTo(shown),
    };

    bool IsZoomedOut => character!.HasZoomedOutStatusEffect() || Side.meter.HasZoomedOutStatusEffect() || Side.accessoryButton.isActivated;
    bool IsHigh => character!.GetStatusEffect<Flight>() is { allowFlightCameraOffset: true };

    /// <param name="force">Also in the middle of a shot.</param>
    public void UpdateCameraOffsetPosition(float tweenDuration, bool force)
    {
        // During a shot the offset follows the shot's tweens, and killing those here would strand
        // it on the way.
        if (_view != View.Home && !force) return;
        Tween.Kill(offset);
        offset.MoveLocalTo(targetOffsetPosition, tweenDuration).Ease(Ease.InOutSine);
        offset.RotateLocalTo(targetOffsetRotation, tweenDuration).Ease(Ease.InOutSine);
    }

    Vector3 Place(Framing framing, float leastHeight = 0) =>
        framing.PlaceFor(Math.Max(FigureHeight, leastHeight), camera.FieldOfView);

    (Vector3, Vector3) CloseTo(Character shown) => IsPlayers
        ? (shown.playerCameraOffsetPosition, shown.playerCameraOffsetRotation)
        : (shown.enemyCameraOffsetPosition, shown.enemyCameraOffsetRotation);

    (Vector3, Vector3) HighFrom(Character shown) => IsPlayers
        ? (shown.playerFlightCameraOffsetPosition, shown.playerFlightCameraOffsetRotation)
        : (shown.enemyFlightCameraOffsetPosition, shown.enemyFlightCameraOffsetRotation);

    (Vector3, Vector3) HighAndFarFrom(Character shown) => IsPlayers
        ? (shown.playerFlightCameraOffsetPositionZoomedOut, shown.playerFlightCameraOffsetRotationZoomedOut)
        : (shown.enemyFlightCameraOffsetPositionZoomedOut, shown.enemyFlightCameraOffsetRotationZoomedOut);

    (Vector3, Vector3) FarFrom(Character shown)
    {
        AccessoryBattleButton button = Side.accessoryButton;
        Vector3 room = IsPlayers ? button.accessoryCameraOffsetPosition : button.accessoryCameraOffsetPositionEnemy;
        // A status effect alone can zoom out too, and then the accessory's extra room must not
        // count.
        if (!button.isActivated) room = Vector3.Zero;
        return IsPlayers
            ? (shown.playerCameraOffsetPositionZoomedOut + room, shown.playerCameraOffsetRotationZoomedOut)
            : (shown.enemyCameraOffsetPositionZoomedOut + room, shown.enemyCameraOffsetRotationZoomedOut);
    }
}
