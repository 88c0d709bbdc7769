namespace Quillmark.Messaging.EventSystem;

/// <summary>Calls the handlers that are registered for an event id, in the order in which they were added.</summary>
public sealed class EventDispatcher
{
    /// <summary>Handlers by event id. Only contains ids with at least one handler.</summary>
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

    /// <summary>Makes a handler the only one of an event id.</summary>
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
        // A copy, since handlers may register or unregister others. Such changes apply from the next event on.
        foreach (var handler in handlers.ToArray()) handler(message);
    }

    public void Clear() => m_EventList.Clear();
}
