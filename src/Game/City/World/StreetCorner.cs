namespace Figwick.City;

/// <summary>A street with the player's hero in it, and the party looking out of its portraits.</summary>
public sealed class StreetCorner : Component
{
    const float MusicVolumeInPause = 0.25f;
    /// <summary>From portrait to portrait.</summary>
    const float SlotWidth = 52;

    public SceneObject heroPlace;
    public List<MySquadSlot> slots = [];
    public PauseScreen pauseScreen;
    public AudioSource music;

    protected override void OnCreated()
    {
        CityController.previousCityScene = Scenes.ActiveName;
        PauseManager.instance?.isEnabled = true;
        PauseManager.instance?.Resume();
    }

    protected override void OnStart()
    {
        List<Character> party = Player.instance.activeParty;
        Resources.Load<SceneObject>($"Prefabs/Figures/Radical{CityCharacter.characterType}")?.Copy(heroPlace);
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].Object.SetActive(i < party.Count);
            slots[i].Object.LocalPosition += new Vector3((i - (party.Count - 1) / 2f) * SlotWidth, 0, 0);
            slots[i].Init(party.ElementAtOrDefault(i));
        }
        PauseManager.instance?.Paused += HandlePaused;
    }

    protected override void OnDestroyed() => PauseManager.instance?.Paused -= HandlePaused;

    void HandlePaused(bool paused)
    {
        if (paused) Time.Hold("pause");
        else Time.Release("pause");
        pauseScreen.Object.SetActive(paused);
        music.Volume = paused ? MusicVolumeInPause : 1;
    }
}
