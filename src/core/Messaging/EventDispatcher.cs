namespace Quillmark.Messaging.EventSystem;

/// <summary>Calls those who have registered for an id, in their order.</summary>
public sealed class EventDispatcher
{
    /// <summary>Only ids that somebody listens to.</summary>
    public readonly Dictionary<int, List<Action<SimpleEvent?>>> m_EventList = [];

    public void RegisterEvent(int id, Action<SimpleEvent?> handler)
    {
        if (!m_EventList.TryGetValue(id, out var handlers)) m_EventList[id] = handlers = [];
        handlers.Add(handler);
    }

    /// <summary>From now on the only handler of that id.</summary>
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
        // Whoever comes or goes meanwhile does so for the next event.
        foreach (var handler in handlers.ToArray()) handler(message);
    }

    public void Clear() => m_EventList.Clear();
}
