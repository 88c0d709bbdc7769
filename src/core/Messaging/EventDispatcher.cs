namespace Quillmark.Messaging.EventSystem;

/// <summary>Dispatches events by ID to their registered handlers, in order of registration.</summary>
public sealed class EventDispatcher
{
    /// <summary>Event handlers by event ID. Contains only IDs with at least one handler.</summary>
    public readonly Dictionary<int, List<Action<SimpleEvent?>>> m_EventList = [];

    public void RegisterEvent(int id, Action<SimpleEvent?> handler)
    {
        if (!m_EventList.TryGetValue(id, out var handlers))
        {
            handlers = [];
            m_EventList[id] = handlers;
        }
        handlers.Add(handler);
    }

    /// <summary>Registers an event handler as the only one for the event ID, replacing all others.</summary>
    public void RegisterSingleEvent(int id, Action<SimpleEvent?> handler) => m_EventList[id] = [handler];

    public void UnregisterEvent(int id, Action<SimpleEvent?> handler)
    {
        if (!m_EventList.TryGetValue(id, out var handlers)) return;
        handlers.Remove(handler);
        if (handlers.Count == 0) m_EventList.Remove(id);
    }

    public void DispatchEvent(int id, SimpleEvent? message)
    {
        if (!m_EventList.TryGetValue(id, out var handlers)) return;
        if (message is not null) message.m_Type = id;
        // Iterates over a copy, since handlers may register or unregister others. Such changes take effect at the next event.
        foreach (var handler in handlers.ToArray()) handler(message);
    }

    public void Clear() => m_EventList.Clear();
}
