namespace Figwick.Versus;

// Who wants to fight. Nobody waits for an answer over a restart, so these are never saved.
public sealed partial class PvpData
{
    public List<BattleRequest> BattleRequests => battleRequests ??= [];

    public bool HasBattleRequest(string requesterId) => GetBattleRequest(requesterId) is not null;
    public BattleRequest? GetBattleRequest(string requesterId) => BattleRequests.Find(request => request.playerId == requesterId);

    /// <summary>One from each player at most.</summary>
    public void AddBattleRequest(BattleRequest battleRequest)
    {
        if (HasBattleRequest(battleRequest.playerId)) return;
        BattleRequests.Add(battleRequest.Copy());
        MVKRequestFlag.ShowInvite(battleRequest);
        BattleRequestAdded?.Invoke(battleRequest);
        BattleRequestsUpdated?.Invoke();
    }

    public void RemoveBattleRequest(string requesterId)
    {
        if (GetBattleRequest(requesterId) is not { } request) return;
        BattleRequests.Remove(request);
        BattleRequestRemoved?.Invoke(requesterId);
        BattleRequestsUpdated?.Invoke();
    }

    /// <summary>
    /// Whichever scene runs then leaves for the versus hub. While the player is on the way elsewhere, the request stays in the lists: its
    /// sender must not be told that they come.
    /// </summary>
    public void AcceptBattleRequest(string requesterId)
    {
        if (GetBattleRequest(requesterId) is not { } request || SceneController.running is { isLeaving: true }) return;
        RemoveBattleRequest(requesterId);
        BattleRequestAccepted?.Invoke(request);
        SceneController.running?.LeaveForVersusHub(request);
    }

    public void DeclineBattleRequest(string requesterId)
    {
        if (!HasBattleRequest(requesterId)) return;
        RemoveBattleRequest(requesterId);
        BattleRequestDeclined?.Invoke(requesterId);
    }
}
