namespace Figwick.City;

/// <summary>The versus building rises out of the ground, and makes an announcement. The camera's places are seen from this object.</summary>
public sealed class MVKBuildingRevealSequence : CityScriptedSequence
{
    public Animator buildingAnimator;
    public Conversation mvkBuildingConvo1, mvkBuildingConvo2, mvkBuildingConvo3;
    public float shakeStrength = 0.015f;
    public Vector3 cameraOffsetBuildingRising, cameraOffsetBuildingTalking;
    /// <summary>Units a second.</summary>
    public float cameraPanToBuildingSpeed = 3, cameraPanToBuildingTalkingSpeed = 1, cameraPanToCharSpeed = 3;
    public float cameraBuildingTargetFOV = 25;
    public float cameraBuildingTargetFOVSmoothTime = 0.3f, cameraBuildingTargetFOVSmoothTimeToChar = 0.6f;
    public AudioClip rumbleSFX, broadcastSFX, buildingRisingSFX;

    protected override IEnumerator<Wait> Play() { yield break; }
}
