/*
 * Turns messages from the room server into changes of the room's state, and then into events for
 * the game. Hear takes what concerns the line itself: pings, answers to attempts to enter, and the
 * end of leaving. The rest goes to HearInRoom, and only while there is a room. Messages are
 * matched by name and by the types of their arguments, so one that fits no pattern is dropped
 * silently. State changes before its event is raised, so handlers see the new state.
 */
using Figwick.Protocol;

namespace Figwick.Versus;

// What the server tells.
public sealed partial class RoomService
{
    private protected override void Hear(LineMessage message)
    {
        switch (message)
        {
            case (nameof(IListener.Pong), [double sentAt, double serverTime, int rooms]):
                _time.Hear(sentAt, serverTime);
                roomCount = rooms;
                break;
            case (nameof(IRoomListener.Joined), [RoomState state, int ownNumber]): Join(state, ownNumber); break;
            case (nameof(IRoomListener.Refused), []):
                isJoining = false;
                // Enter clears the flag and JoinRandomRoom sets it afterwards, so a refused create
                // or join by name raises no event.
                if (_joinsRandom) JoinRandomFailed?.Invoke();
                break;
            case (nameof(IRoomListener.VersionsDiffer), []): VersionsDiffer?.Invoke(); break;
            // After LeaveRoom, isReady stays false until this arrives or Forget runs, and Enter
            // turns down new rooms until then.
            case (nameof(IRoomListener.Left), []): _isLeaving = false; break;
            // What still comes from a room that this player is leaving is nobody's business any more.
            default:
                if (room is not null) HearInRoom(room, message);
                break;
        }
    }

    void HearInRoom(Room room, LineMessage message)
    {
        switch (message)
        {
            case (nameof(IRoomListener.MemberEntered), [MemberState state]): room.Add(state, isLocal: false); break;
            // A number that no member has drops the whole message, the new master included.
            case (nameof(IRoomListener.MemberLeft), [int number, int master]) when room.Find(number) is { } member:
                room.members.Remove(member);
                room.SetMaster(master);
                DestroyObjectsOf(member);
                MemberLeft?.Invoke(member);
                break;
            case (nameof(IRoomListener.RoomPropertiesChanged), [Dictionary<string, byte[]> changes]):
                List<string> keys = WireValues.Apply(changes, room.properties);
                RoomPropertiesChanged?.Invoke(keys);
                break;
            case (nameof(IRoomListener.MemberPropertiesChanged), [int number, Dictionary<string, byte[]> changes])
                when room.Find(number) is { } member:
                keys = WireValues.Apply(changes, member.properties);
                MemberPropertiesChanged?.Invoke(member, keys);
                break;
            case (nameof(IRoomListener.ObjectCreated), [ObjectState made]): MakeForOther(room, made); break;
            case (nameof(IRoomListener.ObjectDestroyed), [int id]): _views.GetValueOrDefault(id)?.Object.Destroy(); break;
            case (nameof(IRoomListener.Called), [int sender, int id, string name, byte[] arguments, double sentAt])
                when room.Find(sender) is { } member:
                HearCall(member, id, name, arguments, sentAt);
                break;
        }
    }

    void Join(RoomState state, int ownNumber)
    {
        isJoining = false;
        room = new Room { name = state.Name, isVisible = state.IsVisible, maxPlayers = state.MaxPlayers };
        WireValues.Apply(state.Properties, room.properties);
        foreach (MemberState member in state.Members) room.Add(member, isLocal: member.Number == ownNumber);
        room.SetMaster(state.Master);
        Room joined = room;
        JoinedRoom?.Invoke();
        // A handler of JoinedRoom may already have left the room; the remaining objects are then
        // skipped.
        foreach (ObjectState made in state.Objects)
            if (room == joined) MakeForOther(joined, made);
    }

    /// <summary>
    /// The room is cleared before its objects are destroyed, so code that runs meanwhile finds no
    /// room, and a second call does nothing.
    /// </summary>
    void CloseRoom()
    {
        if (room is not { } left) return;
        room = null;
        foreach (RoomMember member in left.members) DestroyObjectsOf(member);
    }
}
