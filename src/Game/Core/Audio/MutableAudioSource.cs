namespace Figwick.Core;

/// <summary>Keeps the sound source beside it silent while the player has its kind of sounds switched off.</summary>
public sealed class MutableAudioSource : Component
{
    public SoundType soundType;

    public void UpdateMuteStatus() => GetComponent<AudioSource>()!.Muted = soundType.IsOff;

    // Not in OnStart: a source that plays at once would have been heard for a moment by then.
    protected override void OnCreated()
    {
        UpdateMuteStatus();
        if (WXAudioManager.instance is { } sounds) sounds.SoundGroupMuteChanged += UpdateMuteStatus;
    }

    protected override void OnDestroyed()
    {
        if (WXAudioManager.instance is { } sounds) sounds.SoundGroupMuteChanged -= UpdateMuteStatus;
    }
}
