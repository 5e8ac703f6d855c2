using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>
/// A line to the server, as long as the player wants one. What comes over it is told at the beginning of a frame, in the order in
/// which the server sent it.
/// </summary>
public abstract class OnlineService
{
    readonly string _path;
    readonly Type _listener;
    ServerLine? _line;

    private protected OnlineService(string path, Type listener)
    {
        _path = path;
        _listener = listener;
        World.Current.MessagesDue += Deliver;
        World.Current.Quitting += Disconnect;
    }

    public event Action? Connected;
    /// <summary>Whatever the cause; also when no connection could be made to the address that there is.</summary>
    public event Action? Disconnected;

    /// <summary>From the attempt to connect on.</summary>
    public bool isConnected => _line is not null;
    /// <summary>What others in a room read. It counts from the next connection on.</summary>
    public string nickname { get; set; } = "";
    /// <summary>The server's own name for itself; empty without a connection.</summary>
    public string region { get; private set; } = "";

    /// <summary>As whom this line was opened last.</summary>
    private protected string UserId { get; private set; } = "";
    /// <summary>
    /// The player's code, if the server knows it by another key than theirs, and so lets them in no more. Empty otherwise.
    /// </summary>
    public string refusedCode { get; private set; } = "";

    /// <summary>The server knows who this is.</summary>
    private protected bool IsWelcome => region.Length > 0;

    /// <param name="userId">The friend code. The server lets nobody else use it.</param>
    public void Connect(string userId)
    {
        if (isConnected)
        {
            Log.Info($"{GetType().Name} is connected already");
            return;
        }
        if (ServerAddress.Value.Length == 0)
        {
            Log.Info("There is no server to connect to");
            return;
        }
        UserId = userId;
        _line = ServerLine.Maker(ServerAddress.Value + _path, _listener);
    }

    public virtual void Disconnect()
    {
        if (_line is not { } line) return;
        _line = null;
        region = "";
        line.Close();
        Forget();
        Disconnected?.Invoke();
    }

    private protected void Ping() => Send(nameof(IServer.Ping), Time.RealNow);
    private protected void Send(string message, params object?[] arguments) => _line?.Send(message, arguments);

    private protected abstract void Hear(LineMessage message);
    /// <summary>What was known through the line is gone with it.</summary>
    private protected virtual void Forget() { }
    /// <summary>The line has ended without being told to, or none could be made.</summary>
    private protected virtual void HandleLoss() { }
    private protected virtual void Step() { }

    void Deliver()
    {
        // A listener may disconnect, and even connect anew.
        while (_line is { } line && line.TryReceive(out LineMessage? message))
        {
            switch (message)
            {
                case (nameof(IListener.Challenge), [byte[] challenge]) when !Challenge.IsFrom(new Uri(ServerAddress.Value).Host, challenge):
                    Log.Warning("The server goes by another name than the one in its address, and isn't told who this is");
                    Disconnect();
                    break;
                case (nameof(IListener.Challenge), [byte[] challenge]):
                    // The answer to the ping comes first, so that whoever hears of the connection can ask for the server's time.
                    Ping();
                    Send(nameof(IServer.Identify), PlayerKey.Sign(challenge, UserId, nickname));
                    break;
                case (nameof(IListener.Welcome), [string name]):
                    region = name;
                    refusedCode = "";
                    Connected?.Invoke();
                    break;
                case (nameof(IListener.TurnedAway), [Refusal.CodeOfAnother]):
                    Log.Warning("The server knows the player's code by another key, and turns them away");
                    refusedCode = UserId;
                    Disconnect();
                    break;
                case (nameof(IListener.TurnedAway), [Refusal reason]):
                    Log.Warning($"The server turns the player away for now: {reason}");
                    break;
                default: Hear(message); break;
            }
        }
        if (_line is { IsOver: true } lost)
        {
            Log.Info($"{GetType().Name} has lost its line: {lost.Failure}");
            Disconnect();
            HandleLoss();
        }
        if (IsWelcome) Step();
    }
}
