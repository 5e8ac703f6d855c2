namespace Figwick.City;

// The masked villain comes with bars, music of his own, and out of nowhere.
public sealed partial class CityController
{
    const float BarsTime = 0.8f;

    public GrevaneEncounters? grevaneEncounters;

    /// <summary>None while he isn't there.</summary>
    public SceneObject? grevaneCity { get; private set; }

    public IEnumerator<Wait> StartCreateGrevaneRoutine(string convoName)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => !LoadingScreenCover.isLoading && LoadingScreenCover.allowInit);
        GameUI.instance?.ShowCinemaBars(BarsTime);
        yield return Wait.Seconds(0.9f);

        PlayMusic(Resources.Load<AudioClip>("Audio/Music/music_grevane_loop"), crossFade: true);
        grevaneCity?.Destroy();
        grevaneCity = new SceneObject("Grevane") { Position = grevaneEncounters!.GetVeskPositionForName(convoName) };
        CityNPCData data = GameManager.instance.npcDatabase.GetNPCDefByType(CharacterName.Grevane)!.spawnSetups[0].npcData;
        CityNPC.Create(grevaneCity, CharacterName.Grevane, data);
    }

    public IEnumerator<Wait> RemoveGrevaneCity(bool hideCinemaBars)
    {
        yield return Wait.EndOfFrame;
        EndGrevaneAudio();
        if (hideCinemaBars) GameUI.instance?.HideCinemaBars(BarsTime);
        DismissGrevane();
    }

    /// <summary>He vanishes in a puff of smoke. His music plays on until <see cref="EndGrevaneAudio"/>.</summary>
    public void DismissGrevane()
    {
        if (!grevaneCity) return;
        grevaneCity.GetComponentBelow<CityNPC>()?.DisableNPC();
        grevaneCity.Destroy(0.03f);
        grevaneCity = null;
    }

    public void EndGrevaneAudio() => PlayCurrentLocationMusic(crossFade: true);
}
