namespace Quillmark.Messaging.QueuedMessage;

/// <summary>First in, first out.</summary>
public sealed class MessageQueue
{
    readonly Queue<SimpleBroadcast> m_Messages = new();

    public int Count => m_Messages.Count;

    public void Queue(SimpleBroadcast message) => m_Messages.Enqueue(message);

    /// <exception cref="InvalidOperationException">No message is waiting.</exception>
    public SimpleBroadcast Dequeue() => m_Messages.Dequeue();

    public void Clear() => m_Messages.Clear();
}
