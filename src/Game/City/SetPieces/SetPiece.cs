namespace Figwick.City;

/// <summary>
/// Something large that happens to the city once, when the story calls for it by an event, and is seen ever after. Whoever was cut off
/// while it happened, or left before the call, finds it done; but what the story can't do without comes again until it has been seen.
/// </summary>
public abstract class SetPiece : Component
{
    CommunicatorManager? _manager;

    /// <summary>The event by which the story calls for it.</summary>
    public abstract string eventName { get; }
    /// <summary>The mission that calls for it.</summary>
    protected abstract int missionUID { get; }
    protected virtual string saveKey => eventName;
    /// <summary>What the story goes on with, if it can't do without this. Whoever has done that is past it.</summary>
    protected virtual int? nextMissionUID => null;

    /// <summary>The story has called for it, but the game was closed before the player had seen all of it.</summary>
    public bool isDue => !isSeen && nextMissionUID is { } next && Player.instance.HasMissionCompleted(missionUID)
        && !Player.instance.HasMissionCompleted(next) && Player.instance.GetMissionData(next) is not { completed: true };

    protected bool hasHappened => SaveUtility.GetInt(saveKey) == 1;
    protected virtual bool isSeen => hasHappened;

    protected override void OnStart()
    {
        _manager = CommunicatorManager.instance;
        _manager.AnimationEvent += HandleAnimationEvent;
        if (hasHappened || !isDue && Player.instance.HasMissionCompleted(missionUID)) ShowEnd();
        if (isDue) StartRoutine(Play());
    }

    protected override void OnDestroyed() => _manager?.AnimationEvent -= HandleAnimationEvent;

    /// <summary>One with a <see cref="nextMissionUID"/> calls <see cref="Remember"/> itself, once it has been seen.</summary>
    protected abstract IEnumerator<Wait> Play();
    protected abstract void ShowEnd();

    protected void Remember() => SaveUtility.SetInt(saveKey, 1);

    void HandleAnimationEvent(string called)
    {
        if (called != eventName) return;
        if (nextMissionUID is null) Remember();
        StartRoutine(Play());
    }
}
