namespace Figwick.Core;

/// <summary>
/// Plays the game's sounds. A sound may belong to a group, whose volume and silence are remembered, and may carry an id by
/// which it is stopped, paused or faded.
/// </summary>
public sealed class WXAudioManager : Component
{
    public const string MUSIC_GROUP = "musicGroup";
    public const string SFX_GROUP = "sfxGroup";
    public const string VOICEOVER_GROUP = "voiceOverGroup";

    static readonly WorldValue<WXAudioManager?> _instance = new();

    public int numPooledAtStart = 5;
    public float loopDelay = 0.5f;
    public float threshold = 0.1f;
    public List<AudioClip> preloadedSounds = [];

    public event Action? SoundGroupMuteChanged;

    /// <summary>None once the game quits.</summary>
    public static WXAudioManager? instance => throw new NotSupportedException("comes with the sounds");

    /// <summary>None without a clip, and when the same clip has only just been started.</summary>
    /// <param name="delay">In seconds.</param>
    public AudioSource? PlayClip(
        AudioClip? clip, float volume = 1, bool loop = false, float delay = 0, int priority = 128, string group = "",
        bool ignoreLastPlayTime = false) => throw new NotSupportedException("comes with the sounds");

    /// <inheritdoc cref="PlayClip(AudioClip, float, bool, float, int, string, bool)"/>
    public AudioSource? PlayClip(
        AudioClip? clip, string id, float volume = 1, bool loop = false, float delay = 0, int priority = 128, string group = "",
        bool ignoreLastPlayTime = false) => throw new NotSupportedException("comes with the sounds");

    /// <inheritdoc cref="PlayClip(AudioClip, float, bool, float, int, string, bool)"/>
    public AudioSource? PlayClip(
        string clipName, float volume = 1, bool loop = false, float delay = 0, int priority = 128, string group = "",
        bool ignoreLastPlayTime = false) => throw new NotSupportedException("comes with the sounds");

    /// <inheritdoc cref="PlayClip(AudioClip, float, bool, float, int, string, bool)"/>
    public AudioSource? PlayClip(
        string clipName, string id, float volume = 1, bool loop = false, float delay = 0, int priority = 128, string group = "",
        bool ignoreLastPlayTime = false) => throw new NotSupportedException("comes with the sounds");

    /// <summary>Mind the order: group and id come before the volume, the delay before the loop.</summary>
    public AudioSource? PlayClipFromResources(
        string clipPath, string group = "", string id = "", float volume = 1, float delay = 0, bool loop = false,
        bool ignoreLastPlayTime = false, bool addToPreloaded = true) => throw new NotSupportedException("comes with the sounds");

    public void StopById(string id) => throw new NotSupportedException("comes with the sounds");
    public void StopByClip(AudioClip clip) => throw new NotSupportedException("comes with the sounds");
    public void StopByAudioSource(AudioSource source) => throw new NotSupportedException("comes with the sounds");
    public void StopAll() => throw new NotSupportedException("comes with the sounds");

    public void Pause(string id) => throw new NotSupportedException("comes with the sounds");
    public void UnPause(string id) => throw new NotSupportedException("comes with the sounds");
    public void PauseGroup(string groupName) => throw new NotSupportedException("comes with the sounds");
    public void UnPauseGroup(string groupName) => throw new NotSupportedException("comes with the sounds");

    public void ReturnAudioSource(AudioSource? source) => throw new NotSupportedException("comes with the sounds");
    public void ReturnAudioSource(List<AudioSource> sources) => throw new NotSupportedException("comes with the sounds");

    public void FadeOut(string id, float time, bool useUnscaledTime = false, bool unloadClip = false) =>
        throw new NotSupportedException("comes with the sounds");
    public void FadeTo(string id, float volume, float time) => throw new NotSupportedException("comes with the sounds");
    public void FadeOutGroup(string group, float time) => throw new NotSupportedException("comes with the sounds");

    public void AddSoundGroup(string group, float initialVolume = 1) => throw new NotSupportedException("comes with the sounds");
    public void SetGroupVolume(string group, float volume) => throw new NotSupportedException("comes with the sounds");
    /// <summary>0 while the group is muted.</summary>
    public float GetGroupVolume(string group) => throw new NotSupportedException("comes with the sounds");
    public void MuteGroup(string group, bool mute = true) => throw new NotSupportedException("comes with the sounds");
    public bool IsGroupMuted(string group) => throw new NotSupportedException("comes with the sounds");
    public bool IsGroupPlaying(string group) => throw new NotSupportedException("comes with the sounds");

    /// <summary>Also true while the sound is paused.</summary>
    public bool IsPlaying(string id) => throw new NotSupportedException("comes with the sounds");
    public AudioSource? GetAudioSourceById(string id) => throw new NotSupportedException("comes with the sounds");

    public void AddPreloadedClip(AudioClip clip, string clipName) => throw new NotSupportedException("comes with the sounds");
    public void RemovePreloadedClip(string clipName) => throw new NotSupportedException("comes with the sounds");
    public void UnloadPreloadedClip(string clipPath) => throw new NotSupportedException("comes with the sounds");
    public void UnloadPreloadedClip(AudioClip clip) => throw new NotSupportedException("comes with the sounds");
    public void UnloadAllPreloadedClips() => throw new NotSupportedException("comes with the sounds");
}
