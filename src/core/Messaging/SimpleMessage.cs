namespace Quillmark.Messaging.QueuedMessage;

public class SimpleMessage : SimpleBroadcast;
