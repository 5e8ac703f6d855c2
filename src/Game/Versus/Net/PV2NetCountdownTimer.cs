namespace Figwick.Versus;

/// <summary>
/// Gives both players the same time to choose a team: each machine counts by the server's clock, from a moment that stands in the
/// room's properties. The master's machine makes the object for both.
/// </summary>
public sealed class PV2NetCountdownTimer : Component
{
    const string CountdownStartTime = "PreBattleStartTime";
    /// <summary>Seconds that the start may be old when this machine hears of it.</summary>
    const double LongestDelay = 5;

    static readonly Living<PV2NetCountdownTimer> _instance = new();
    static readonly WorldValue<Action?> _expired = new();

    public static event Action? CountdownTimerExpired { add => _expired.Value += value; remove => _expired.Value -= value; }

    /// <summary>None outside a room.</summary>
    public static PV2NetCountdownTimer? Instance => _instance.Value;

    public NetworkView view;
    /// <summary>In seconds.</summary>
    public float countdownTime = 30;

    double _startTime;

    public bool isTimerRunning { get; private set; }
    /// <summary>Seconds left.</summary>
    public float countdown => (float)(countdownTime - (RoomService.instance.serverTime - _startTime));

    /// <summary>For both players; only the master's machine does it.</summary>
    public static void Create() => RoomService.instance.Create(NetworkView.CountdownTimer);

    /// <summary>Begins to count on both machines.</summary>
    public static void Begin() => PV2NetManager.SetRoomProperty(CountdownStartTime, PV2NetManager.ServerTime);

    /// <summary>Removes it on both machines.</summary>
    public void Remove() => RoomService.instance.Destroy(view);

    public void ForceStop() => isTimerRunning = false;

    protected override void OnCreated()
    {
        _instance.Value ??= this;
        Object.KeepAcrossScenes();
        RoomService.instance.RoomPropertiesChanged += HandleRoomPropertiesChanged;
    }

    protected override void OnDestroyed() => RoomService.instance.RoomPropertiesChanged -= HandleRoomPropertiesChanged;

    protected override void OnStep()
    {
        if (!isTimerRunning || countdown > 0) return;
        isTimerRunning = false;
        _expired.Value?.Invoke();
    }

    void HandleRoomPropertiesChanged(IReadOnlyCollection<string> keys)
    {
        if (!keys.Contains(CountdownStartTime) || RoomService.instance.room?.properties[CountdownStartTime] is not float start) return;
        // The start is a float, which is off by up to a second once the server has run for a year. Nobody shall get more time by that, nor
        // lose any by a start that a changed game has put into the past.
        double now = RoomService.instance.serverTime;
        _startTime = Math.Clamp(start, now - LongestDelay, now);
        isTimerRunning = true;
    }
}
