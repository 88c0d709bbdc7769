using Quillmark.Messaging.EventSystem;
using Quillmark.Messaging.QueuedMessage;

namespace Quillmark.Messaging;

/// <summary>Named message channel with an event dispatcher and a message queue. Both persist across scenes.</summary>
public sealed class Channel(string name = "unnamed")
{
    readonly EventDispatcher m_EventDispatcher = new();
    readonly MessageQueue m_MessageQueue = new();

    public string Name => name;

    /// <summary>Returns whether the channel has queued messages. Callers rely on the misspelt name.</summary>
    public bool HasQueuedItens() => m_MessageQueue.Count > 0;

    public Dictionary<int, List<Action<SimpleEvent?>>> EventList() => m_EventDispatcher.m_EventList;

    /// <summary>Removes and returns the oldest message in the channel's queue.</summary>
    /// <exception cref="InvalidOperationException">The queue is empty.</exception>
    public SimpleBroadcast Dequeue() => m_MessageQueue.Dequeue();

    public void QueueMessage(SimpleBroadcast broadcast) => m_MessageQueue.Queue(broadcast);

    public void RegisterEvent(int id, Action<SimpleEvent?> handler) => m_EventDispatcher.RegisterEvent(id, handler);

    public void RegisterEvent(string id, Action<SimpleEvent?> handler) => RegisterEvent(MessagingManager.Hash(id), handler);

    public void RegisterSingleEvent(int id, Action<SimpleEvent?> handler) => m_EventDispatcher.RegisterSingleEvent(id, handler);

    public void RegisterSingleEvent(string id, Action<SimpleEvent?> handler) => RegisterSingleEvent(MessagingManager.Hash(id), handler);

    public void UnregisterEvent(int id, Action<SimpleEvent?> handler) => m_EventDispatcher.UnregisterEvent(id, handler);

    public void UnregisterEvent(string id, Action<SimpleEvent?> handler) => UnregisterEvent(MessagingManager.Hash(id), handler);

    public void DispatchEvent(int id, SimpleEvent? message) => m_EventDispatcher.DispatchEvent(id, message);

    public void DispatchEvent(string id, SimpleEvent? message) => DispatchEvent(MessagingManager.Hash(id), message);

    public void ClearChannel()
    {
        m_EventDispatcher.Clear();
        m_MessageQueue.Clear();
    }
}
