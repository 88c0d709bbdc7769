using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Configuration.Remote;

/// <summary>Remote configuration: values that can be changed on a server after the app has been released.</summary>
public interface IRemoteConfig
{
    /// <summary>
    /// Gets a remote configuration value of type DateTime, bool, int, float or string. Returns false if it is missing or not of exactly
    /// this type.
    /// </summary>
    bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value);

    /// <summary>
    /// Raised whenever the remote configuration has been loaded. A handler added after the first load is also called immediately.
    /// </summary>
    event Action<IRemoteConfig> RemoteConfigUpdatedEvent;

    /// <summary>Server environment from which the remote configuration is downloaded, such as "production".</summary>
    string Environment { get; set; }
}
