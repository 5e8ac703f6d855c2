namespace Figwick.City;

/// <summary>The law office packs up after its tournament.</summary>
public sealed class VeltranePostTourneySequence : CityScriptedSequence
{
    public Conversation postTourneyConvoPart1, postTourneyConvoPart2;
    /// <summary>Moves at the trigger "exitVeltraneBuilding", which an entity must answer.</summary>
    public Animator veltraneBuildingAnimator;
    public Vector3 targetCameraOffsetOnStart = new(0.15f, 0.91f, -6.68f);
    public float vibrationStrength = 0.1f;
    public float cameraReturnDuration = 3;
    public AudioClip outroSound1;
    public float outroSound1Delay;

    protected override IEnumerator<Wait> Play() { yield break; }
}
