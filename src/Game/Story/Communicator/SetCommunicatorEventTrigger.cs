namespace Figwick.Story;

/// <summary>Turns an event of the story into the player's trigger of the same name.</summary>
public sealed class SetCommunicatorEventTrigger : Component
{
    public string listenForEventName = "";

    CommunicatorManager? _manager;

    protected override void OnStart()
    {
        _manager = CommunicatorManager.instance;
        _manager.AnimationEvent += HandleAnimationEvent;
    }

    protected override void OnDestroyed() => _manager?.AnimationEvent -= HandleAnimationEvent;

    void HandleAnimationEvent(string eventName)
    {
        if (eventName == listenForEventName) Player.instance.SetTrigger(eventName);
    }
}
