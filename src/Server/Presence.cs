namespace Figwick.Server;

/// <summary>Who is there, and who wants to know.</summary>
sealed class Presence
{
    const int MostWatched = 1000;

    readonly Lock _lock = new();
    readonly Dictionary<string, Friend> _present = [];
    readonly Dictionary<string, HashSet<Friend>> _watchers = [];

    public void Enter(Friend friend)
    {
        lock (_lock)
        {
            _present.GetValueOrDefault(friend.UserId)?.Outbox.SendOff(player => player.Replaced());
            _present[friend.UserId] = friend;
        }
    }

    public void Leave(Friend friend)
    {
        lock (_lock)
        {
            foreach (string userId in friend.Watched) StopWatching(friend, userId);
            friend.Watched.Clear();
            // They may be back on another line already.
            if (_present.GetValueOrDefault(friend.UserId) != friend) return;
            _present.Remove(friend.UserId);
            TellWatchers(friend.UserId, 0);
        }
    }

    public void SetStatus(Friend friend, int status)
    {
        lock (_lock)
        {
            friend.Status = status;
            if (_present.GetValueOrDefault(friend.UserId) == friend) TellWatchers(friend.UserId, status);
        }
    }

    public void Watch(Friend friend, string[] userIds)
    {
        lock (_lock)
        {
            if (friend.Watched.Count + userIds.Length > MostWatched)
            {
                friend.Outbox.ThrowOut();
                return;
            }
            foreach (string userId in userIds)
            {
                friend.Watched.Add(userId);
                if (!_watchers.TryGetValue(userId, out HashSet<Friend>? watchers)) _watchers[userId] = watchers = [];
                watchers.Add(friend);
            }
            int[] statuses = [.. userIds.Select(userId => _present.GetValueOrDefault(userId)?.Status ?? 0)];
            // All in one, or whoever has many friends would let the outbox overflow.
            friend.Outbox.Add(async player =>
            {
                for (int i = 0; i < userIds.Length; i++) await player.StatusChanged(userIds[i], statuses[i]);
            });
        }
    }

    public void Unwatch(Friend friend, string[] userIds)
    {
        lock (_lock)
            foreach (string userId in userIds)
                if (friend.Watched.Remove(userId)) StopWatching(friend, userId);
    }

    public void Tell(string userId, Action<Friend> tell)
    {
        lock (_lock)
            if (_present.TryGetValue(userId, out Friend? friend)) tell(friend);
    }

    void StopWatching(Friend friend, string userId)
    {
        HashSet<Friend> watchers = _watchers[userId];
        watchers.Remove(friend);
        if (watchers.Count == 0) _watchers.Remove(userId);
    }

    void TellWatchers(string userId, int status)
    {
        foreach (Friend watcher in _watchers.GetValueOrDefault(userId) ?? [])
            watcher.Outbox.Add(player => player.StatusChanged(userId, status));
    }
}
