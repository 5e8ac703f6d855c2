namespace Figwick.Versus;

/// <summary>Gives both players the same time to choose a team.</summary>
public sealed class PV2NetCountdownTimer
{
    public static event Action? CountdownTimerExpired { add { } remove { } }

    /// <summary>None outside a room.</summary>
    public static PV2NetCountdownTimer? Instance => null;

    public bool isTimerRunning => false;
    /// <summary>Seconds left.</summary>
    public float countdown => 0;

    /// <summary>For both players; only the master's machine does it.</summary>
    public static void Create() { }
    public void Destroy() { }
    public void ForceStop() { }
}
