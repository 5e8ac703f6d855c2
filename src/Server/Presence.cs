/*
 * Keeps the current line of each user id and the friends who watch it, and passes status changes
 * on to them. The public methods hold one lock, which here also guards each friend's Watched and
 * Status. Messages are only queued under it, so watchers hear changes in the order they happened.
 * Watched and the sets in _watchers mirror each other and must change together.
 */
using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>Who is there, and who wants to know.</summary>
sealed class Presence(ServerClock clock)
{
    const int MostWatched = 1000;
    /// <summary>The reason why a player's older line ends.</summary>
    public const string CameAnew = "has opened a newer line";

    readonly Lock _lock = new();
    readonly Dictionary<string, Friend> _present = [];
    readonly Dictionary<string, HashSet<Friend>> _watchers = [];

    /// <summary>
    /// The new line takes over at once, while the older one still hears its last word. Watchers
    /// hear nothing until SetStatus.
    /// </summary>
    public void Enter(Friend friend)
    {
        lock (_lock)
        {
            _present.GetValueOrDefault(friend.UserId)?.Outbox.SendOff(player => player.Replaced(), CameAnew);
            _present[friend.UserId] = friend;
        }
    }

    public void Leave(Friend friend)
    {
        lock (_lock)
        {
            // StopWatching changes only _watchers, so Watched can be walked here and is cleared
            // afterwards.
            foreach (string userId in friend.Watched) StopWatching(friend, userId);
            friend.Watched.Clear();
            // The player may be back on another line already.
            if (_present.GetValueOrDefault(friend.UserId) != friend) return;
            _present.Remove(friend.UserId);
            TellWatchers(friend.UserId, 0);
        }
    }

    public void SetStatus(Friend friend, int status)
    {
        lock (_lock)
        {
            if (!friend.Changes.Take(clock.Now))
            {
                friend.Outbox.ThrowOut("changed their status all the time");
                return;
            }
            friend.Status = status;
            // A line that has been replaced no longer speaks for its player.
            if (_present.GetValueOrDefault(friend.UserId) == friend) TellWatchers(friend.UserId, status);
        }
    }

    public void Watch(Friend friend, string[] userIds)
    {
        lock (_lock)
        {
            // Repeated and already watched ids count too: with 995 watched, a call with 6 ids is
            // refused whole.
            if (friend.Watched.Count + userIds.Length > MostWatched)
            {
                friend.Outbox.ThrowOut("watched too many players");
                return;
            }
            foreach (string userId in userIds)
            {
                friend.Watched.Add(userId);
                if (!_watchers.TryGetValue(userId, out HashSet<Friend>? watchers)) _watchers[userId] = watchers = [];
                watchers.Add(friend);
            }
            // Read under the lock, because the message runs later without it. Whoever is absent
            // counts as 0, as in Leave.
            int[] statuses = [.. userIds.Select(userId => _present.GetValueOrDefault(userId)?.Status ?? 0)];
            // All statuses are one message to the outbox, or those of many friends would let it overflow.
            friend.Outbox.Add(async player =>
            {
                for (int i = 0; i < userIds.Length; i++) await player.StatusChanged(userIds[i], statuses[i]);
            });
        }
    }

    public void Unwatch(Friend friend, string[] userIds)
    {
        // Remove filters out ids that aren't watched, for which StopWatching could throw.
        lock (_lock)
            foreach (string userId in userIds)
                if (friend.Watched.Remove(userId)) StopWatching(friend, userId);
    }

    /// <summary>The message gets lost when the other player isn't there, or gets too many already.</summary>
    public void Tell(Friend sender, string userId, Func<IFriendsListener, Task> message)
    {
        lock (_lock)
            if (_present.TryGetValue(userId, out Friend? friend) && friend.HasTimeFor(sender.UserId, clock.Now))
                friend.Outbox.Offer(message);
    }

    /// <summary>
    /// Needs the lock, and a userId that the friend watches. Empty sets are removed, so that
    /// _watchers doesn't grow with ids nobody watches.
    /// </summary>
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
