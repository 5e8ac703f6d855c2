using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>
/// The player's line to the server's friends: who is there, and private messages. It is another line than that of the rooms, and
/// is open wherever the player is: when it breaks, as while a machine sleeps, it comes back by itself.
/// </summary>
public sealed class FriendsService : OnlineService
{
    /// <summary>Seconds until a broken line is tried again. Each attempt in vain doubles them.</summary>
    const double ShortestPause = 2, LongestPause = 60;

    static readonly WorldValue<FriendsService> _instance = new(static () => new());

    double _pause = ShortestPause, _resumesAt = double.PositiveInfinity;

    FriendsService() : base(Paths.Friends, typeof(IFriendsListener))
    {
        World.Current.MessagesDue += ResumeIfDue;
        Connected += () =>
        {
            isReplaced = false;
            _pause = ShortestPause;
        };
    }

    public static FriendsService instance => _instance.Value;

    /// <summary>Of somebody whom this player watches. Above 1 they are there, at 6 they fight.</summary>
    public event Action<string, int>? StatusChanged;
    /// <summary>From whom, and a text or bytes.</summary>
    public event Action<string, object>? MessageReceived;

    public bool canChat => IsWelcome;
    /// <summary>Another game has taken the line over, with a copy of the player's save. It is left to whichever the player uses.</summary>
    public bool isReplaced { get; private set; }

    /// <summary>The line then stays closed until somebody connects again.</summary>
    public override void Disconnect()
    {
        _resumesAt = double.PositiveInfinity;
        base.Disconnect();
    }

    public void SetStatus(int status) => Send(nameof(IFriendsServer.SetStatus), status);
    /// <summary>Their status is told from now on, beginning with the present one.</summary>
    public void Watch(params IReadOnlyList<string> userIds) => Send(nameof(IFriendsServer.Watch), [userIds.ToArray()]);
    public void Unwatch(params IReadOnlyList<string> userIds) => Send(nameof(IFriendsServer.Unwatch), [userIds.ToArray()]);
    /// <summary>Lost when they aren't there.</summary>
    public void Send(string userId, string text) => base.Send(nameof(IFriendsServer.SendText), userId, text);
    /// <inheritdoc cref="Send(string, string)"/>
    public void Send(string userId, byte[] record) => base.Send(nameof(IFriendsServer.SendRecord), userId, record);

    private protected override void HandleLoss()
    {
        _resumesAt = Time.RealNow + _pause;
        _pause = Math.Min(_pause * 2, LongestPause);
    }

    void ResumeIfDue()
    {
        if (isConnected || Time.RealNow < _resumesAt) return;
        _resumesAt = double.PositiveInfinity;
        Connect(UserId);
    }

    private protected override void Hear(LineMessage message)
    {
        switch (message)
        {
            case (nameof(IFriendsListener.Replaced), []):
                isReplaced = true;
                Disconnect();
                break;
            case (nameof(IFriendsListener.StatusChanged), [string userId, int status]): StatusChanged?.Invoke(userId, status); break;
            case (nameof(IFriendsListener.TextReceived), [string sender, string text]): MessageReceived?.Invoke(sender, text); break;
            case (nameof(IFriendsListener.RecordReceived), [string sender, byte[] record]): MessageReceived?.Invoke(sender, record); break;
        }
    }
}
