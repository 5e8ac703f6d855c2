namespace Figwick.City;

/// <summary>The law office opens its doors, to evil music.</summary>
public sealed class VeltraneLawOfficeRevealSequence : CityScriptedSequence
{
    /// <summary>An entity of the city must play the building's animation when this trigger is set.</summary>
    public const string Trigger = "openVeltraneBuilding";

    public Conversation preTourneyConvoPart1, preTourneyConvoPart2, preTourneyConvoPart3;
    public Animator veltraneBuildingAnimator;
    /// <summary>Where the hero watches from, if he must move.</summary>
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

    public override IReadOnlyList<Conversation> talks => [preTourneyConvoPart1, preTourneyConvoPart2, preTourneyConvoPart3];

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        buildingGlint?.SetActive(false);
        film.SilenceStreet(musicFadeDuration);
        yield return film.Talk(preTourneyConvoPart1);

        film.Shake(vibrationStrength, vibrato: 30);
        film.Loop(rumbleSound);
        yield return Wait.Seconds(delayAfterVibrationStart);
        yield return film.Talk(preTourneyConvoPart2);

        film.Loop(evilMusic, WXAudioManager.MUSIC_GROUP);
        GameUI.instance?.ShowCinemaBars(1);
        yield return Wait.Seconds(1);
        yield return StartRoutine(Open(film));
        yield return film.Talk(preTourneyConvoPart3);

        yield return film.SlideTo(Vector3.Zero, 1);
        film.FadeOut(evilMusic, 0.25f);
        GameUI.instance?.HideCinemaBars(1);
        yield return Wait.Seconds(1);
        film.PlayStreetMusic();
    }

    IEnumerator<Wait> Open(CityFilm film)
    {
        film.HoldCamera();
        yield return film.WalkTo(playerMoveToNode);

        Tween slide = film.SlideTo(targetCameraOffsetOnReveal, cameraMoveDuration);
        WXAudioManager.instance?.PlayClip(openSound1, delay: openSound1Delay, group: WXAudioManager.SFX_GROUP);
        WXAudioManager.instance?.PlayClip(openSound2, delay: openSound2Delay, group: WXAudioManager.SFX_GROUP);
        yield return Wait.Seconds(delayBeforeOpenAnimation);

        Player.instance.SetTrigger(Trigger);
        yield return Wait.Until(() => veltraneBuildingAnimator.NormalizedTime >= 1);
        film.EndShake();
        film.FadeOut(rumbleSound, 0.25f);
        yield return slide;
    }
}
