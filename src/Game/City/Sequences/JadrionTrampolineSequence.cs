namespace Figwick.City;

/// <summary>A hero beams a trampoline into place.</summary>
public sealed class JadrionTrampolineSequence : CityScriptedSequence
{
    /// <summary>An entity of the city must show the trampoline when this trigger is set.</summary>
    public const string Trigger = "PinnaraTrampolineSpawned";

    /// <summary>Has a clip "beam".</summary>
    public CityEntityNPC? jadrionEntity;
    public AudioClip beamSound;
    /// <summary>Seconds from the start of the beam.</summary>
    public float beamSoundDelay;
    public Conversation afterTrampolineSpawnConvo;
    /// <summary>Where the player's hero goes first, if anywhere.</summary>
    public PathNode? playerMoveToNode;

    public override IReadOnlyList<Conversation> talks => [afterTrampolineSpawnConvo];

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        GameUI.instance?.ShowCinemaBars(1);
        yield return Wait.Seconds(1);

        film.HoldCamera();
        yield return film.WalkTo(playerMoveToNode);

        film.SetFieldOfView(8, 0.3f);
        jadrionEntity?.cityNPC?.animatorController?.PlayOnce("beam");
        WXAudioManager.instance?.PlayClip(beamSound, delay: beamSoundDelay, group: WXAudioManager.SFX_GROUP);
        yield return Wait.Seconds(0.7f);

        Player.instance.SetTrigger(Trigger);
        yield return Wait.Seconds(1);

        GameUI.instance?.HideCinemaBars(1);
        yield return Wait.Seconds(0.5f);

        film.ResetFieldOfView(0.3f);
        yield return film.Talk(afterTrampolineSpawnConvo);
    }
}
