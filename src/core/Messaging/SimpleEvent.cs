namespace Quillmark.Messaging.EventSystem;

public class SimpleEvent(object? data = null) : SimpleBroadcast(type: 0, data);
