namespace Quillmark.Messaging.QueuedMessage;

/// <summary>First-in, first-out (FIFO) message queue.</summary>
public sealed class MessageQueue
{
    readonly Queue<SimpleBroadcast> m_Messages = new();

    public int Count => m_Messages.Count;

    public void Queue(SimpleBroadcast message) => m_Messages.Enqueue(message);

    /// <summary>Removes and returns the oldest message in the queue.</summary>
    /// <exception cref="InvalidOperationException">The queue is empty.</exception>
    public SimpleBroadcast Dequeue() => m_Messages.Dequeue();

    public void Clear() => m_Messages.Clear();
}
