namespace Figwick.City;

/// <summary>
/// Something large that happens to the city once, at an event of the story, and changes it for good. A player who missed it, or was cut off
/// in the middle, finds it done. Only what the story can't do without is played again until the player has seen it.
/// </summary>
public abstract class SetPiece : Component
{
    CommunicatorManager? _manager;

    /// <summary>The event by which the story calls for it.</summary>
    public abstract string eventName { get; }
    /// <summary>The mission that calls for it.</summary>
    protected abstract int missionUID { get; }
    protected virtual string saveKey => eventName;
    /// <summary>
    /// Set only if the story can't do without this: the mission that the story goes on with. Once that is done, this isn't played again.
    /// </summary>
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

    /// <summary>
    /// Plays what happens. If there is a <see cref="nextMissionUID"/>, this must call <see cref="Remember"/> itself once the player has
    /// seen it.
    /// </summary>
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
