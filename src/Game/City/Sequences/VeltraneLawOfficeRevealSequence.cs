namespace Figwick.City;

/// <summary>The law office opens its doors, to evil music.</summary>
public sealed class VeltraneLawOfficeRevealSequence : CityScriptedSequence
{
    public Conversation preTourneyConvoPart1, preTourneyConvoPart2, preTourneyConvoPart3;
    /// <summary>Moves at the trigger "openVeltraneBuilding", which an entity must answer.</summary>
    public Animator veltraneBuildingAnimator;
    public PathNode? playerMoveToNode;
    /// <summary>Draws the player here, and is gone when it begins.</summary>
    public SceneObject? buildingGlint;
    public float musicFadeDuration = 2;
    public float vibrationStrength = 0.1f;
    public float delayAfterVibrationStart = 2;
    public Vector3 targetCameraOffsetOnReveal = new(0.15f, 0.91f, -6.68f);
    public float cameraMoveDuration = 5;
    /// <summary>Seconds from the start of the camera's move.</summary>
    public float delayBeforeOpenAnimation;
    public AudioClip rumbleSound, evilMusic, openSound1, openSound2;
    public float openSound1Delay, openSound2Delay;

    protected override IEnumerator<Wait> Play() { yield break; }
}
