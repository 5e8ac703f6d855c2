namespace Figwick.Core;

/// <summary>Animations call these methods by their names, in their events. Listeners tell the events apart by their text.</summary>
public sealed class AnimatorEventListener : Component
{
    public event Action<AnimationEvent>? EventTriggered;

    public void HandleEvent(AnimationEvent evt) => EventTriggered?.Invoke(evt);

    /// <summary>The event's text is the sound's path.</summary>
    public void PlaySound(AnimationEvent evt) => WXAudioManager.PlaySound(evt.Text);

    /// <summary>The event's text, followed by a number between its two numbers, is the sound's path.</summary>
    public void PlayRandomSound(AnimationEvent evt) => WXAudioManager.PlaySound(evt.Text + Random.Range((int)evt.Number, evt.Whole + 1));
}
