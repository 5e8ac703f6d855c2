namespace Figwick.Versus;

/// <summary>Somebody wants to fight. Fields are saved in this order, under these names.</summary>
public sealed class BattleRequest : IVersionedRecord
{
    public string playerId = "";
    public string region = "";
    public string roomName = "";
    /// <summary>The other player is near by.</summary>
    public bool isLocal;

    public BattleRequest Copy() => (BattleRequest)MemberwiseClone();

    public void HandleSerializationVersioning() => isLocal = false;
}
