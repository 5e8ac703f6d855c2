namespace Figwick.Versus;

/// <summary>Somebody wants to fight. Fields are saved in this order, under these names.</summary>
public sealed class BattleRequest : IVersionedRecord
{
    public string playerId = "";
    public string region = "";
    public string roomName = "";
    /// <summary>The other player is near by.</summary>
    public bool isLocal;

    /// <summary>
    /// Who has sent the request: a friend, or somebody who has been seen near by. Of anybody else there is only their code, and "N/A" for
    /// a name.
    /// </summary>
    public FriendData GetPlayer() =>
        Player.instance.pvpData.GetFriend(playerId) ?? MorvaskController.instance?.FindNearby(playerId)
        ?? new() { playerID = playerId, name = "N/A" };

    public BattleRequest Copy() => (BattleRequest)MemberwiseClone();

    public void HandleSerializationVersioning() => isLocal = false;
}
