namespace Figwick.Versus;

/// <summary>Somebody wants to fight. Fields are saved in this order, under these names.</summary>
public sealed class BattleRequest : IVersionedRecord
{
    public string playerId = "";
    public string region = "";
    public string roomName = "";
    /// <summary>The other player is near by.</summary>
    public bool isLocal;

    /// <summary>A friend's, or that of somebody who has been seen near by.</summary>
    public string GetPlayerName()
    {
        FriendData? player = Player.instance.pvpData.GetFriend(playerId)
            ?? MorvaskController.instance?.networkDiscoveryClient.GetFriendData(playerId) ?? PV2NetBluetooth.Instance?.GetFriendData(playerId);
        return player is null ? "N/A" : FriendCodeGenerator.NameOrCode(player.name, playerId);
    }

    public BattleRequest Copy() => (BattleRequest)MemberwiseClone();

    public void HandleSerializationVersioning() => isLocal = false;
}
