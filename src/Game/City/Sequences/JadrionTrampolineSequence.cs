namespace Figwick.City;

/// <summary>A hero beams a trampoline into place.</summary>
public sealed class JadrionTrampolineSequence : CityScriptedSequence
{
    public CityEntityNPC? jadrionEntity;
    public AudioClip beamSound;
    /// <summary>Seconds from the start of the beam.</summary>
    public float beamSoundDelay;
    public Conversation afterTrampolineSpawnConvo;
    /// <summary>Where the hero goes first, if anywhere.</summary>
    public PathNode? playerMoveToNode;

    protected override IEnumerator<Wait> Play() { yield break; }
}
