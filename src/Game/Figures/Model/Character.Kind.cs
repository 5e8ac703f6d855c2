/*
 * Answers what a figure looks like and where the camera stands for it. Each value is worked out
 * when read, from the active transformation if it has one to give and otherwise from the kind's
 * definition. So a change of form shows at the next read, and nothing needs to be copied or put
 * back.
 */
namespace Figwick.Figures;

// What a figure has from its kind, or from the form that it has taken.
public sealed partial class Character
{
    /// <summary>
    /// The class stays the kind's own in any form.
    /// </summary>
    public CharacterClass characterClass => characterDefinition.characterClass;

    /// <summary>
    /// A form that leaves this null keeps the kind's model; the portrait below falls back by itself
    /// in the same way.
    /// </summary>
    public string battleCharacterPath => activeTransformation?.battleCharacterPath ?? characterDefinition.battleCharacterPath;
    public string portraitSprite => activeTransformation?.portraitSprite ?? characterDefinition.portraitSprite;

    /// <summary>
    /// The kind's value is used when there is no form or the form brings no offsets. A zero vector
    /// isn't null, so a form that gives one is taken at its word.
    /// </summary>
    public Vector3 playerCameraOffsetPosition => Offsets?.playerCameraOffsetPosition ?? characterDefinition.playerCameraOffsetPosition;
    public Vector3 playerCameraOffsetRotation => Offsets?.playerCameraOffsetRotation ?? characterDefinition.playerCameraOffsetRotation;
    public Vector3 playerCameraOffsetPositionZoomedOut =>
        Offsets?.playerCameraOffsetPositionZoomedOut ?? characterDefinition.playerCameraOffsetPositionZoomedOut;
    public Vector3 playerCameraOffsetRotationZoomedOut =>
        Offsets?.playerCameraOffsetRotationZoomedOut ?? characterDefinition.playerCameraOffsetRotationZoomedOut;
    public Vector3 enemyCameraOffsetPosition => Offsets?.enemyCameraOffsetPosition ?? characterDefinition.enemyCameraOffsetPosition;
    public Vector3 enemyCameraOffsetRotation => Offsets?.enemyCameraOffsetRotation ?? characterDefinition.enemyCameraOffsetRotation;
    public Vector3 enemyCameraOffsetPositionZoomedOut =>
        Offsets?.enemyCameraOffsetPositionZoomedOut ?? characterDefinition.enemyCameraOffsetPositionZoomedOut;
    public Vector3 enemyCameraOffsetRotationZoomedOut =>
        Offsets?.enemyCameraOffsetRotationZoomedOut ?? characterDefinition.enemyCameraOffsetRotationZoomedOut;
    public Vector3 tofuBubbleOffsetPosition => Offsets?.tofuBubbleOffsetPosition ?? characterDefinition.tofuBubbleOffsetPosition;

    // All forms fly alike.
    public Vector3 playerFlightCameraOffsetPosition => characterDefinition.playerFlightCameraOffsetPosition;
    public Vector3 playerFlightCameraOffsetRotation => characterDefinition.playerFlightCameraOffsetRotation;
    public Vector3 playerFlightCameraOffsetPositionZoomedOut => characterDefinition.playerFlightCameraOffsetPositionZoomedOut;
    public Vector3 playerFlightCameraOffsetRotationZoomedOut => characterDefinition.playerFlightCameraOffsetRotationZoomedOut;
    public Vector3 enemyFlightCameraOffsetPosition => characterDefinition.enemyFlightCameraOffsetPosition;
    public Vector3 enemyFlightCameraOffsetRotation => characterDefinition.enemyFlightCameraOffsetRotation;
    public Vector3 enemyFlightCameraOffsetPositionZoomedOut => characterDefinition.enemyFlightCameraOffsetPositionZoomedOut;
    public Vector3 enemyFlightCameraOffsetRotationZoomedOut => characterDefinition.enemyFlightCameraOffsetRotationZoomedOut;

    /// <summary>
    /// Null both without a form and for a form without offsets, so a single ?? in each property
    /// above covers the two cases.
    /// </summary>
    BattleCharacterOffsets? Offsets => activeTransformation?.battleOffsets;
}
