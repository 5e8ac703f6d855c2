/*
 * Handles sounds by group: volume, mute, pause and fade. A playing sound refers to its SoundGroup,
 * and SourcesOf collects the sources of a group from _sounds for the methods that change them.
 * Volume and mute are written to the preferences, from which RestoreGroup reads them when the
 * manager is created. Holding counts who wants a group paused, while PauseGroup and UnPauseGroup
 * act at once and ask no holder.
 */
namespace Figwick.Core;

public sealed partial class WXAudioManager
{
    /// <summary>
    /// A ceiling, not a factor: music at 0.6 drops to 0.25, music at 0.1 stays at 0.1.
    /// </summary>
    const float DuckedVolume = 0.25f;

    /// <summary>
    /// Holds the three standard groups from creation on; PlayClip adds an unknown group when it is
    /// first used.
    /// </summary>
    readonly Dictionary<string, SoundGroup> _groups = [];

    public event Action? SoundGroupMuteChanged;

    /// <summary>The music is low, and the sounds and voices of that moment wait. Unlike a group's volume it is never remembered.</summary>
    [NotContent]
    public bool isDucked
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            // Works from the volume the sound was started with, not from what the source has now,
            // so that ending the duck can bring 0.25 back to 0.6.
            foreach (Sound sound in _sounds)
                if (sound.Group == _groups[MUSIC_GROUP]) sound.Source.Volume = HeardVolume(sound.Volume, MUSIC_GROUP);
            // The manager itself is the holder here, so a group that somebody else holds too stays
            // paused when the duck ends.
            foreach (string group in (ReadOnlySpan<string>)[SFX_GROUP, VOICEOVER_GROUP])
                if (value) HoldGroup(group, this);
                else ReleaseGroup(group, this);
        }
    }

    /// <summary>What the group plays now waits until everybody who holds it has let go.</summary>
    public void HoldGroup(string group, object holder)
    {
        // The group must exist, or the lookup throws. PlayClip doesn't ask for holders, so a sound
        // that starts during the hold is heard.
        if (_groups[group].Holders.Add(holder)) PauseGroup(group);
    }

    public void ReleaseGroup(string group, object holder)
    {
        Holders holders = _groups[group].Holders;
        if (holders.Remove(holder) && !holders.Any) UnPauseGroup(group);
    }

    public void PauseGroup(string groupName)
    {
        foreach (AudioSource source in SourcesOf(groupName)) source.Pause();
    }

    public void UnPauseGroup(string groupName)
    {
        foreach (AudioSource source in SourcesOf(groupName)) source.Resume();
    }

    /// <summary>Fades what the group plays now, and then ends it. The group's own volume stays as it is.</summary>
    public void FadeOutGroup(string group, float time)
    {
        foreach (AudioSource source in SourcesOf(group)) source.VolumeTo(0, time).Ease(Ease.Linear);
        StartRoutine(End());

        IEnumerator<Wait> End()
        {
            yield return Wait.Seconds(time);
            ReturnAudioSource(SourcesOf(group));
        }
    }

    /// <summary>
    /// An existing group keeps its volume. The initial volume isn't written to the preferences.
    /// </summary>
    public void AddSoundGroup(string group, float initialVolume = 1)
    {
        if (!_groups.TryAdd(group, new() { Volume = initialVolume }))
            Log.Error($"A sound group with the name '{group}' already exists", this);
    }

    public void SetGroupVolume(string group, float volume)
    {
        if (!_groups.TryGetValue(group, out SoundGroup? found))
        {
            Log.Error($"A group with the name '{group}' does not exist.", this);
            return;
        }
        found.Volume = volume;
        Preferences.SetFloat(VolumeKey(group), volume);
        foreach (AudioSource source in SourcesOf(group)) source.Volume = volume;
    }

    /// <summary>0 while the group is muted.</summary>
    public float GetGroupVolume(string group) => IsGroupMuted(group) ? 0 : _groups.GetValueOrDefault(group)?.Volume ?? 1;

    public void MuteGroup(string group, bool mute = true)
    {
        // For an unknown group nothing is stored and nobody is told.
        if (!_groups.TryGetValue(group, out SoundGroup? found)) return;
        found.IsMuted = mute;
        Preferences.SetInt(MutedKey(group), mute ? 1 : 0);
        foreach (AudioSource source in SourcesOf(group)) source.Muted = mute;
        // Comes last, so that listeners who ask IsGroupMuted get the new state. It doesn't say
        // which group changed.
        SoundGroupMuteChanged?.Invoke();
    }

    public bool IsGroupMuted(string group) => _groups.GetValueOrDefault(group) is { IsMuted: true };
    public bool IsGroupPlaying(string group) => SourcesOf(group).Exists(static source => source.IsPlaying);

    float HeardVolume(float volume, string group) => isDucked && group == MUSIC_GROUP ? Math.Min(volume, DuckedVolume) : volume;

    static string VolumeKey(string group) => $"WXAudioManager_{group}_Volume";
    static string MutedKey(string group) => $"WXAudioManager_{group}_IsMuted";

    /// <summary>
    /// Only for the start, before anything plays: a sound that referred to the replaced SoundGroup
    /// would no longer be found by SourcesOf. The entry has to be there before MuteGroup, which
    /// ignores unknown groups.
    /// </summary>
    void RestoreGroup(string group)
    {
        _groups[group] = new() { Volume = Preferences.GetFloat(VolumeKey(group), 1) };
        MuteGroup(group, Preferences.GetInt(MutedKey(group)) == 1);
    }

    /// <summary>
    /// Gives a new list, so callers may return sources, and thereby shrink _sounds, while they go
    /// through it. It is empty for an unknown group; sounds without a group are in none of these
    /// lists.
    /// </summary>
    List<AudioSource> SourcesOf(string group) =>
        _groups.TryGetValue(group, out SoundGroup? found)
            ? [.. _sounds.Where(sound => sound.Group == found).Select(sound => sound.Source)] : [];

    sealed class SoundGroup
    {
        public readonly Holders Holders = new();
        public float Volume = 1;
        public bool IsMuted;
    }
}
