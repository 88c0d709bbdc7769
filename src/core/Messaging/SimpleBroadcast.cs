namespace Quillmark.Messaging;

/// <summary>Message with a type, whose meaning is up to the sender, and optional data.</summary>
public class SimpleBroadcast(int type = 0, object? data = null)
{
    /// <summary>Type of the message. For dispatched events, this is the event id.</summary>
    public int m_Type = type;
    public object? m_Data = data;
}
