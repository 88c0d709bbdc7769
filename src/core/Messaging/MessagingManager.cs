using Quillmark.Core;
using Quillmark.Messaging.EventSystem;

namespace Quillmark.Messaging;

/// <summary>Named channels that outlive scenes: how one scene hands something to the next.</summary>
public sealed class MessagingManager : Singleton<MessagingManager>
{
    /// <summary>The first text that was hashed to each number.</summary>
    public static readonly Dictionary<int, string> hashBackups = [];

    readonly Dictionary<string, Channel> m_Channels = [];

    /// <summary>The number that stands for an event id given as text.</summary>
    public static int Hash(string text)
    {
        int hash = NameHash.Of(text);
        hashBackups.TryAdd(hash, text);
        return hash;
    }

    public Channel CreateChannel(string name)
    {
        if (!m_Channels.TryGetValue(name, out var channel)) m_Channels[name] = channel = new(name);
        return channel;
    }

    public Dictionary<string, Channel> GetChannels() => m_Channels;

    /// <summary>Channels stay: a message may still be on its way.</summary>
    public void RemoveChannel(string name) { }

    public void QueueMessage(string name, SimpleBroadcast broadcast) => Get(name).QueueMessage(broadcast);

    public bool HasQueueItems(string name) => Get(name).HasQueuedItens();

    /// <exception cref="InvalidOperationException">No message is waiting: ask <see cref="HasQueueItems"/> first.</exception>
    public SimpleBroadcast DequeueMessage(string name) => Get(name).Dequeue();

    /// <summary>Drops all its handlers and messages.</summary>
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
