namespace Figwick.City;

/// <summary>The law office packs up after its tournament.</summary>
public sealed class VeltranePostTourneySequence : CityScriptedSequence
{
    /// <summary>An entity of the city must play the building's animation when this trigger is set.</summary>
    public const string Trigger = "exitVeltraneBuilding";

    public Conversation postTourneyConvoPart1, postTourneyConvoPart2;
    public Animator veltraneBuildingAnimator;
    public Vector3 targetCameraOffsetOnStart = new(0.15f, 0.91f, -6.68f);
    public float vibrationStrength = 0.1f;
    public float cameraReturnDuration = 3;
    public AudioClip outroSound1;
    public float outroSound1Delay;

    public override IReadOnlyList<Conversation> talks => [postTourneyConvoPart1, postTourneyConvoPart2];

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        film.HoldCamera();
        film.zoomer.targetOffset = targetCameraOffsetOnStart;
        yield return film.Talk(postTourneyConvoPart1);

        WXAudioManager.instance?.PlayClip(outroSound1, delay: outroSound1Delay, group: WXAudioManager.SFX_GROUP);
        Player.instance.SetTrigger(Trigger);
        yield return Wait.Seconds(1.5f);

        film.Shake(vibrationStrength, vibrato: 30, seconds: 2);
        yield return Wait.Until(() => veltraneBuildingAnimator.NormalizedTime >= 1);
        yield return film.SlideTo(Vector3.Zero, cameraReturnDuration);

        film.ReturnToHero();
        yield return film.Talk(postTourneyConvoPart2);
    }
}
