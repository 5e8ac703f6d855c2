namespace Figwick.City;

/// <summary>
/// The versus building rises out of the ground, and makes an announcement. The camera's places are measured from this object.
/// </summary>
public sealed class MVKBuildingRevealSequence : CityScriptedSequence
{
    public const string Trigger = "MVKBuildingActivated";
    const string Rising = "MVK_building_intro";
    /// <summary>The rumble's volume once the camera is there, where the building makes noise enough.</summary>
    const float RumbleAtBuilding = 0.5f;

    public Animator buildingAnimator;
    public Conversation mvkBuildingConvo1, mvkBuildingConvo2, mvkBuildingConvo3;
    public float shakeStrength = 0.015f;
    public Vector3 cameraOffsetBuildingRising, cameraOffsetBuildingTalking;
    /// <summary>Units a second.</summary>
    public float cameraPanToBuildingSpeed = 3, cameraPanToBuildingTalkingSpeed = 1, cameraPanToCharSpeed = 3;
    public float cameraBuildingTargetFOV = 25;
    public float cameraBuildingTargetFOVSmoothTime = 0.3f, cameraBuildingTargetFOVSmoothTimeToChar = 0.6f;
    public AudioClip rumbleSFX, broadcastSFX, buildingRisingSFX;

    public override IReadOnlyList<Conversation> talks => [mvkBuildingConvo1, mvkBuildingConvo2, mvkBuildingConvo3];

    static CityController City => CityController.instance!;

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        yield return StartRoutine(Tremble(film));
        yield return StartRoutine(Rise(film));
        yield return StartRoutine(Announce(film));
        yield return StartRoutine(ReturnToHero(film));

        City.RecordPosition();
        Player.instance.SetTrigger(Trigger);
        Player.instance.Save();
    }

    IEnumerator<Wait> Tremble(CityFilm film)
    {
        // Its first picture, and no further.
        buildingAnimator.Play(Rising, 0);
        buildingAnimator.Speed = 0;
        film.SilenceStreet(2.5f);
        film.Shake(shakeStrength, vibrato: 10);
        film.Loop(rumbleSFX);
        yield return Wait.Seconds(1.5f);
        yield return film.Talk(mvkBuildingConvo1);
    }

    IEnumerator<Wait> Rise(CityFilm film)
    {
        GameUI.instance?.ShowCinemaBars(1);
        film.SetFieldOfView(cameraBuildingTargetFOV, cameraBuildingTargetFOVSmoothTime);
        Tween pan = film.PanTo(Object.Position + cameraOffsetBuildingRising, cameraPanToBuildingSpeed).Ease(Ease.InOutCubic);
        film.FadeTo(rumbleSFX, RumbleAtBuilding, pan.Length);
        yield return pan;

        buildingAnimator.Speed = 1;
        WXAudioManager.PlaySound(buildingRisingSFX);
        yield return Wait.ForState(buildingAnimator, Rising);

        film.FadeOut(rumbleSFX, 1);
        film.EndShake();
        film.Shake(shakeStrength, vibrato: 10, seconds: 2);
        yield return film.PanTo(Object.Position + cameraOffsetBuildingTalking, cameraPanToBuildingTalkingSpeed).Ease(Ease.OutSine);
    }

    IEnumerator<Wait> Announce(CityFilm film)
    {
        buildingAnimator.Play("MVK_building_announcementIntro");
        film.Loop(broadcastSFX);
        yield return film.Talk(mvkBuildingConvo2, showBooth: false);

        GameUI.instance?.HideCinemaBars(1);
        film.FadeOut(broadcastSFX, 1.5f);
        yield return Wait.ForState(buildingAnimator, "MVK_building_announcementOutro");
    }

    IEnumerator<Wait> ReturnToHero(CityFilm film)
    {
        film.ResetFieldOfView(cameraBuildingTargetFOVSmoothTimeToChar);
        yield return film.PanTo(City.cityCharacter.Object.Position, cameraPanToCharSpeed).Ease(Ease.InOutCubic);
        film.PlayStreetMusic();
        yield return film.Talk(mvkBuildingConvo3);
    }
}
