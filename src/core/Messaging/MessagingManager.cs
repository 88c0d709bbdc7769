using Quillmark.Core;
using Quillmark.Messaging.EventSystem;

namespace Quillmark.Messaging;

/// <summary>Manages named message channels, which persist across scenes so that a scene can send messages to the next one.</summary>
public sealed class MessagingManager : Singleton<MessagingManager>
{
    /// <summary>Reverse lookup of event names by their hash. If two names have the same hash, only the first one is kept.</summary>
    public static readonly Dictionary<int, string> hashBackups = [];

    readonly Dictionary<string, Channel> m_Channels = [];

    /// <summary>Hashes an event name to its numeric event ID.</summary>
    public static int Hash(string text)
    {
        int hash = NameHash.Compute(text);
        hashBackups.TryAdd(hash, text);
        return hash;
    }

    /// <summary>Returns the message channel with the given name, creating it if necessary.</summary>
    public Channel CreateChannel(string name)
    {
        if (!m_Channels.TryGetValue(name, out var channel))
        {
            channel = new(name);
            m_Channels[name] = channel;
        }
        return channel;
    }

    public Dictionary<string, Channel> GetChannels() => m_Channels;

    /// <summary>Does nothing: message channels are kept, since they may still contain messages.</summary>
    public void RemoveChannel(string name) { }

    public void QueueMessage(string name, SimpleBroadcast broadcast) => Get(name).QueueMessage(broadcast);

    public bool HasQueueItems(string name) => Get(name).HasQueuedItens();

    /// <summary>Removes and returns the oldest message in a channel's queue. Check <see cref="HasQueueItems"/> first.</summary>
    /// <exception cref="InvalidOperationException">The queue is empty.</exception>
    public SimpleBroadcast DequeueMessage(string name) => Get(name).Dequeue();

    /// <summary>Removes all event handlers and queued messages of a message channel.</summary>
    public void ClearChannel(string name) => Get(name).ClearChannel();

    public void RegisterEvent(string channel, int id, Action<SimpleEvent?> handler) => Get(channel).RegisterEvent(id, handler);

    public void RegisterEvent(string channel, string id, Action<SimpleEvent?> handler) => Get(channel).RegisterEvent(id, handler);

    public void RegisterSingleEvent(string channel, int id, Action<SimpleEvent?> handler) => Get(channel).RegisterSingleEvent(id, handler);

    public void RegisterSingleEvent(string channel, string id, Action<SimpleEvent?> handler) =>
        Get(channel).RegisterSingleEvent(id, handler);

    public void UnregisterEvent(string channel, int id, Action<SimpleEvent?> handler) => Get(channel).UnregisterEvent(id, handler);

    public void UnregisterEvent(string channel, string id, Action<SimpleEvent?> handler) => Get(channel).UnregisterEvent(id, handler);

    public void DispatchEvent(string channel, int id, SimpleEvent? message) => Get(channel).DispatchEvent(id, message);

    public void DispatchEvent(string channel, string id, SimpleEvent? message) => Get(channel).DispatchEvent(id, message);

    Channel Get(string name)
    {
        if (m_Channels.TryGetValue(name, out var channel)) return channel;
        Log.Warning($"Channel {name} not found. Maybe its missing registering.");
        return CreateChannel(name);
    }
}
