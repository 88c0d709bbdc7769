using Quillmark.Messaging;
using Quillmark.Messaging.EventSystem;

namespace Toybox.Core.Tests;

public sealed class MessagingTests
{
    public MessagingTests() => World.Start();

    [Fact]
    public void Messages_are_queued_in_order()
    {
        var log = new LogRecorder();
        var messaging = MessagingManager.Instance;
        Assert.False(messaging.HasQueueItems("new"));
        Assert.Equal(["Channel new not found. Maybe its missing registering."], log.Lines);

        messaging.QueueMessage("new", new(type: 1));
        messaging.QueueMessage("new", new(type: 2));
        Assert.Equal(1, messaging.DequeueMessage("new").m_Type);
        Assert.Equal(2, messaging.DequeueMessage("new").m_Type);
        Assert.Throws<InvalidOperationException>(() => messaging.DequeueMessage("new"));
    }

    [Fact]
    public void Event_handlers_can_be_registered_by_name_or_hash_and_remove_themselves()
    {
        var messaging = MessagingManager.Instance;
        int bellHash = MessagingManager.Hash("bell");
        var received = new List<object?>();
        messaging.RegisterEvent("new", bellHash, HandleOnce);
        messaging.RegisterEvent("new", "bell", message => received.Add(message!.m_Type == bellHash));

        messaging.DispatchEvent("new", "bell", new(data: "ding"));
        messaging.DispatchEvent("new", "bell", new(data: "dong"));

        Assert.Equal(["ding", true, true], received);

        void HandleOnce(SimpleEvent? message)
        {
            received.Add(message?.m_Data);
            messaging.UnregisterEvent("new", "bell", HandleOnce);
        }
    }
}
