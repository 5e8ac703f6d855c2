namespace Figwick.Core;

/// <summary>
/// Carries events to whoever listens for their class, without either side knowing the other. The class named in the call
/// decides who hears of an event, not the event's own.
/// </summary>
public sealed class EventMessenger
{
    static readonly WorldValue<EventMessenger> _instance = new(() => new());

    readonly Dictionary<Type, Delegate> _delegates = [];

    public static EventMessenger Instance => _instance.Value;

    public delegate void EventDelegate<T>(T e) where T : GameEvent;

    public void AddListener<T>(EventDelegate<T> listener) where T : GameEvent =>
        _delegates[typeof(T)] = Delegate.Combine(_delegates.GetValueOrDefault(typeof(T)), listener);

    public void RemoveListener<T>(EventDelegate<T> listener) where T : GameEvent
    {
        if (!_delegates.TryGetValue(typeof(T), out Delegate? listeners)) return;
        if (Delegate.Remove(listeners, listener) is { } left) _delegates[typeof(T)] = left;
        else _delegates.Remove(typeof(T));
    }

    public void Raise<T>(T e) where T : GameEvent
    {
        ArgumentNullException.ThrowIfNull(e);
        if (_delegates.TryGetValue(typeof(T), out Delegate? listeners)) ((EventDelegate<T>)listeners)(e);
    }
}
