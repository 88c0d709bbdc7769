namespace Quillmark.Messaging.EventSystem;

public class SimpleEvent(object? data = null) : SimpleBroadcast(0, data);
