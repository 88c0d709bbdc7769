namespace Quillmark.Messaging;

/// <summary>Message with a numeric type, whose meaning is defined by the sender, and optional data.</summary>
public class SimpleBroadcast(int type = 0, object? data = null)
{
    /// <summary>Numeric type of the message, whose meaning is defined by the sender. For dispatched events, this is the event ID.</summary>
    public int m_Type = type;
    public object? m_Data = data;
}
