using System.Diagnostics.CodeAnalysis;
using Quillmark.Configuration.Remote;

namespace Toybox.Core.Tests;

/// <summary>Answers with the values that a test gives it.</summary>
sealed class FakeRemoteConfig : IRemoteConfig
{
    public event Action<IRemoteConfig>? RemoteConfigUpdatedEvent;

    public Dictionary<string, object> Values { get; } = [];

    public string Environment { get; set; } = "";

    public void RaiseUpdated() => RemoteConfigUpdatedEvent?.Invoke(this);

    public bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        bool isThere = Values.TryGetValue(key, out object? found) && found is T;
        value = isThere ? (T)found! : default;
        return isThere;
    }
}
