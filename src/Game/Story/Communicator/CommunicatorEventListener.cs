namespace Figwick.Story;

/// <summary>Lets an event of the story change a thing in the street, and remembers it under the event's name.</summary>
public sealed class CommunicatorEventListener : Component
{
    public string listenForEventName = "";
    /// <summary>A state of the animator, or a clip of the layered player.</summary>
    public string playAnimation = "";
    /// <summary>The clip that follows <see cref="playAnimation"/>.</summary>
    public string queueAnimation = "";
    /// <summary>The change is still there at later visits.</summary>
    public bool replayOnStart;
    /// <summary>Hidden until the event happens.</summary>
    public SceneObject? enableObject;
    public Animator? animator;
    public LayeredController? animationController;

    CommunicatorManager? _manager;

    bool IsToRestore => replayOnStart && SaveUtility.GetInt(listenForEventName) == 1;

    /// <summary>It listens from here on, also while its object is off.</summary>
    public void Setup()
    {
        if (_manager != null) return;
        _manager = CommunicatorManager.instance;
        _manager.AnimationEvent += HandleAnimationEvent;
        enableObject?.SetActive(false);
    }

    /// <param name="save">The event is happening now. Otherwise it happened at an earlier visit, and only the end of its animation is
    /// shown.</param>
    public void PlayAnimationForEventName(string eventName, bool save)
    {
        if (eventName != listenForEventName) return;
        if (save) SaveUtility.SetInt(listenForEventName, 1);
        // First, since an animator on it plays nothing while it is off.
        enableObject?.SetActive(true);
        if (save || !replayOnStart) animator?.Play(playAnimation);
        else animator?.Play(playAnimation, from: 1);
        animationController?.PlayFromFrame(playAnimation, 0, clearQueue: true);
        if (queueAnimation != "") animationController?.AddToQueue(queueAnimation);
    }

    protected override void OnEnabled()
    {
        Setup();
        if (IsToRestore) PlayAnimationForEventName(listenForEventName, save: false);
    }

    protected override void OnDestroyed() => _manager?.AnimationEvent -= HandleAnimationEvent;

    void HandleAnimationEvent(string eventName) => PlayAnimationForEventName(eventName, save: true);
}
