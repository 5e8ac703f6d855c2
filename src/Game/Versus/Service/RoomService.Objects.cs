using Figwick.Protocol;

namespace Figwick.Versus;

// The objects that each machine in the room has its copy of.
public sealed partial class RoomService
{
    readonly Dictionary<int, NetworkView> _views = [];
    int _lastObject;

    /// <summary>
    /// Makes an object out of a prefab on every machine in the room, also on those that come later. It belongs to this player,
    /// and goes when they do; until then it outlives scenes.
    /// </summary>
    /// <param name="prefab">Only <see cref="NetworkView.Prefabs"/> are let in from others.</param>
    public NetworkView Create(string prefab)
    {
        if (room?.localMember is not { } self) throw new InvalidOperationException("Outside a room there is nobody to make it for");
        _lastObject++;
        int id = self.actorNumber * ObjectState.IdsAMember + _lastObject % ObjectState.IdsAMember;
        Send(nameof(IRoomServer.CreateObject), id, prefab);
        return Make(prefab, id, self);
    }

    public void Destroy(NetworkView view)
    {
        if (!view.isMine) return;
        Send(nameof(IRoomServer.DestroyObject), view.id);
        view.Object.Destroy();
    }

    internal void Add(NetworkView view) => _views[view.id] = view;

    internal void Remove(NetworkView view)
    {
        if (_views.GetValueOrDefault(view.id) == view) _views.Remove(view.id);
    }

    internal void Call(NetworkView view, string message, Delivery delivery, ReadOnlySpan<object> arguments)
    {
        if (room?.localMember is not { } self) return;
        double now = serverTime;
        Send(nameof(IRoomServer.Call), view.id, message, WireValues.Write(arguments), delivery == Delivery.AllViaServer, now);
        if (delivery == Delivery.All) view.Hear(new(message, arguments.ToArray(), self, now));
    }

    void HearCall(RoomMember sender, int id, string message, byte[] bytes, double sentAt)
    {
        if (_views.GetValueOrDefault(id) is { } view && WireValues.Read(bytes) is { } arguments)
            view.Hear(new(message, arguments, sender, sentAt));
        else Log.Info($"\"{message}\" from {sender.userId} is for nothing here, or can't be read");
    }

    void MakeForOther(Room room, ObjectState made)
    {
        if (room.Find(made.Owner) is { } owner && NetworkView.Prefabs.Contains(made.Prefab)) Make(made.Prefab, made.Id, owner);
        else Log.Warning($"Somebody wants a \"{made.Prefab}\" here, and doesn't get it");
    }

    static NetworkView Make(string prefab, int id, RoomMember owner)
    {
        // The copy wakes up only when it leaves the inactive cradle, and by then has its owner.
        var cradle = new SceneObject("Cradle");
        cradle.SetActive(false);
        SceneObject made = Resources.Load<SceneObject>(prefab)!.Copy(cradle);
        NetworkView view = made.GetComponent<NetworkView>()!;
        view.id = id;
        view.owner = owner;
        made.KeepAcrossScenes();
        cradle.Destroy();
        return view;
    }

    void DestroyObjectsOf(RoomMember member)
    {
        foreach (NetworkView view in _views.Values)
            if (view.owner == member) view.Object.Destroy();
    }
}
