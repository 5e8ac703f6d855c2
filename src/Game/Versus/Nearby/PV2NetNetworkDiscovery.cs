namespace Figwick.Versus;

/// <summary>Tells the local network who plays here, or hears who else does.</summary>
public sealed class PV2NetNetworkDiscovery : Component
{
#pragma warning disable CS0067
    public event Action? DiscoveredPlayersUpdated;
#pragma warning restore CS0067

    public List<FriendData> PlayerList { get; } = [];
    public bool running { get; private set; }

    public FriendData? GetFriendData(string playerId) => PlayerList.Find(player => player.playerID == playerId);

    /// <summary>Broadcasts this player, as they are now.</summary>
    public void StartAsServer() { }
    public void StartAsClient() { }
    public void StopBroadcast() { }
}
