namespace Figwick.Spare;

/// <summary>Plays a sound whenever its object wakes up.</summary>
public sealed class WXSoundItem : Component
{
    public string soundPath = "";
    public string soundID = "";
    /// <summary>That of the effects, if not set.</summary>
    public string soundGroup = "";
    public float volume = 1;
    /// <summary>In seconds.</summary>
    public float delay;
    public bool loop;

    protected override void OnEnabled() => WXAudioManager.instance?.PlayClipFromResources(
        soundPath, soundGroup == "" ? WXAudioManager.SFX_GROUP : soundGroup, soundID, volume, delay, loop);
}
