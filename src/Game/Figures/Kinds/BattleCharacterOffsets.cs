/*
 * Holds the placements that a CharacterTransformation carries as its battleOffsets; a vector that
 * isn't given stays zero.
 */
namespace Figwick.Figures;

/// <summary>Where cameras, portraits and the tofu bubble stand around a form; rotations in degrees.</summary>
public sealed class BattleCharacterOffsets
{
    public Vector3 playerCameraOffsetPosition { get; init; }
    public Vector3 playerCameraOffsetRotation { get; init; }
    /// <summary>
    /// The zoomed-out values have a plain setter, so they can still be changed after the object is
    /// made, unlike the others.
    /// </summary>
    public Vector3 playerCameraOffsetPositionZoomedOut { get; set; }
    public Vector3 playerCameraOffsetRotationZoomedOut { get; set; }
    public Vector3 enemyCameraOffsetPosition { get; init; }
    public Vector3 enemyCameraOffsetRotation { get; init; }
    public Vector3 enemyCameraOffsetPositionZoomedOut { get; set; }
    public Vector3 enemyCameraOffsetRotationZoomedOut { get; set; }
    public Vector3 topRightPortraitOffset { get; init; }
    public Vector3 bottomLeftPortraitOffset { get; init; }
    public Vector3 tofuBubbleOffsetPosition { get; init; }
}
