namespace Figwick.Spare;

/// <summary>Tells of what needs no more than a name. What has something to say is an event of the <see cref="EventMessenger"/>.</summary>
public static class EventManager
{
    static readonly WorldValue<Dictionary<string, Action?>> _events = new(() => []);

    public static void AddListener(string eventType, Action listener) =>
        _events.Value[eventType] = _events.Value.GetValueOrDefault(eventType) + listener;

    public static void RemoveListener(string eventType, Action listener) =>
        _events.Value[eventType] = _events.Value.GetValueOrDefault(eventType) - listener;

    public static void TriggerEvent(string eventType) => _events.Value.GetValueOrDefault(eventType)?.Invoke();
}
