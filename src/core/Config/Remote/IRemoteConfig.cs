using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Configuration.Remote;

/// <summary>Configuration values that can be changed on a server after the app has been published.</summary>
public interface IRemoteConfig
{
    /// <summary>
    /// Finds a configuration value of exactly the given type: DateTime, bool, int, float or string. Returns false if there is none or its
    /// type differs.
    /// </summary>
    bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value);

    /// <summary>
    /// Raised each time the remote configuration has been loaded. A handler that is added later is also called immediately.
    /// </summary>
    event Action<IRemoteConfig> RemoteConfigUpdatedEvent;

    /// <summary>Name of the server environment from which the configuration is downloaded, such as "production".</summary>
    string Environment { get; set; }
}
