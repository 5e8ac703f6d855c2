namespace Figwick.Versus;

public enum Delivery
{
    /// <summary>The own copy hears it at once, within the call.</summary>
    All,
    /// <summary>Also the own copy hears it from the server, so that all hear everything in one order.</summary>
    AllViaServer,
    Others,
}

/// <summary>What somebody has called out on an object that all in the room have.</summary>
/// <param name="Arguments"><inheritdoc cref="WireValues"/></param>
/// <param name="Sender">As the server says, not as the message claims.</param>
/// <param name="Timestamp">The server's time at which it was sent, in seconds.</param>
public sealed record NetworkCall(string Message, object[] Arguments, RoomMember Sender, double Timestamp);

/// <summary>
/// Makes an object one of those that each machine in the room has its copy of. A call on one copy is heard by the others.
/// </summary>
public sealed class NetworkView : Component
{
    public const string Player = "Prefabs/PV2Net/PV2NetPlayerPrefab", CountdownTimer = "Prefabs/PV2Net/PV2NetPreBattleCountdownTimer";
    /// <summary>Only objects of these kinds can be made here by other players' machines.</summary>
    public static readonly string[] Prefabs = [Player, CountdownTimer];

    public event Action<NetworkCall>? Called;

    /// <summary>The same on each machine.</summary>
    [NotContent]
    public int id { get; internal set; }
    /// <summary>Whose machine has made it for all. None outside a room, where it is only looked at.</summary>
    [NotContent]
    public RoomMember? owner { get; internal set; }
    public bool isMine => owner is { isLocal: true };

    /// <summary>Does nothing outside a room.</summary>
    /// <param name="arguments"><inheritdoc cref="WireValues"/></param>
    public void Call(string message, Delivery delivery, params ReadOnlySpan<object> arguments) =>
        RoomService.instance.Call(this, message, delivery, arguments);

    internal void Hear(NetworkCall call) => Called?.Invoke(call);

    protected override void OnCreated() => RoomService.instance.Add(this);
    protected override void OnDestroyed() => RoomService.instance.Remove(this);
}
