namespace Figwick.City;

/// <summary>
/// Something large that happens to the city once, when the story calls for it by an event, and is seen ever after. Whoever was cut off
/// while it happened, or left before the call, finds it done.
/// </summary>
public abstract class SetPiece : Component
{
    CommunicatorManager? _manager;

    /// <summary>The story's event.</summary>
    public abstract string eventName { get; }
    /// <summary>The mission that makes the call.</summary>
    protected abstract int missionUID { get; }
    protected virtual string saveKey => eventName;

    protected bool hasHappened => SaveUtility.GetInt(saveKey) == 1 || Player.instance.HasMissionCompleted(missionUID);

    protected override void OnStart()
    {
        _manager = CommunicatorManager.instance;
        _manager.AnimationEvent += HandleAnimationEvent;
        if (hasHappened) ShowEnd();
    }

    protected override void OnDestroyed() => _manager?.AnimationEvent -= HandleAnimationEvent;

    protected abstract IEnumerator<Wait> Play();
    protected abstract void ShowEnd();

    void HandleAnimationEvent(string called)
    {
        if (called != eventName) return;
        SaveUtility.SetInt(saveKey, 1);
        StartRoutine(Play());
    }
}
