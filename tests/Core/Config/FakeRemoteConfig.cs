using System.Diagnostics.CodeAnalysis;
using Quillmark.Configuration.Remote;

namespace Toybox.Core.Tests;

/// <summary>Test double for the remote configuration, whose values are set directly.</summary>
sealed class FakeRemoteConfig : IRemoteConfig
{
    public event Action<IRemoteConfig>? RemoteConfigUpdatedEvent;

    public Dictionary<string, object> Values { get; } = [];

    public string Environment { get; set; } = "";

    public void RaiseUpdated() => RemoteConfigUpdatedEvent?.Invoke(this);

    public bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        bool hasValue = Values.TryGetValue(key, out object? found) && found is T;
        value = hasValue ? (T)found! : default;
        return hasValue;
    }
}
