namespace Figwick.Versus;

/// <summary>Finds players by radio.</summary>
public sealed class PV2NetBluetooth : Component
{
    static readonly Living<PV2NetBluetooth> _instance = new();

#pragma warning disable CS0067
    public event Action? Initialized;
    public event Action? DiscoveredPlayersUpdated;
#pragma warning restore CS0067

    public static PV2NetBluetooth? Instance => _instance.Value;

    public List<FriendData> PlayerList { get; } = [];

    public FriendData? GetFriendData(string playerId) => PlayerList.Find(player => player.playerID == playerId);

    public void StartServer() { }
    public void StartClient() { }
}
