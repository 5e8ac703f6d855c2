namespace Figwick.Versus;

/// <summary>
/// The friends' channel, open wherever the player is. It makes messages of what changes in the player's versus profile, and
/// changes the profile by what friends send.
/// </summary>
public sealed class PV2NetChat : Component
{
    static readonly Living<PV2NetChat> _instance = new();

#pragma warning disable CS0067
    // With the other player's code.
    public event Action<string>? PlayerAcceptedBattleRequest;
    public event Action<string>? PlayerDeclinedBattleRequest;
    /// <summary>This player has taken an invitation back.</summary>
    public event Action<string>? BattleRequestCanceled;
#pragma warning restore CS0067

    /// <inheritdoc cref="PV2NetManager.Instance"/>
    public static PV2NetChat? Instance
    {
        get
        {
            if (_instance.Value is null && !World.Current.IsQuitting)
            {
                _instance.Value = new SceneObject(nameof(PV2NetChat)).AddComponent<PV2NetChat>();
                _instance.Value.Object.KeepAcrossScenes();
            }
            return _instance.Value;
        }
    }

    public bool IsConnected => FriendsService.instance.isConnected;

    public void Connect(string userId) { }
    public void Disconnect() { }
    public void SendBattleRequest(string userId, string roomName, bool isLocal) { }
    public void CancelBattleRequest(string userId) { }
    /// <param name="userStatus">2 for online, 6 for in a battle.</param>
    public void UpdateUserStatus(int userStatus) { }
}
