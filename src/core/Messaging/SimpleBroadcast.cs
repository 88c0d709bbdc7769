namespace Quillmark.Messaging;

/// <summary>Message with a type number defined by the sender, and optional data.</summary>
public class SimpleBroadcast(int type = 0, object? data = null)
{
    /// <summary>Type number of the message, defined by the sender. For dispatched events, this is the event ID.</summary>
    public int m_Type = type;
    public object? m_Data = data;
}
