namespace Quillmark.Messaging;

/// <summary>A message: a kind that the sender chooses, and whatever belongs to it.</summary>
public class SimpleBroadcast(int type = 0, object? data = null)
{
    /// <summary>For dispatched events, the event's id.</summary>
    public int m_Type = type;
    public object? m_Data = data;
}
