using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Configuration.Remote;

/// <summary>Configuration values that can be changed on a server after the app has been published.</summary>
public interface IRemoteConfig
{
    /// <summary>Finds a value of exactly the given type: DateTime, bool, int, float or string. Returns false if the type differs.</summary>
    bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value);

    /// <summary>Raised each time the values have been read. A handler that is added later is also called immediately.</summary>
    event Action<IRemoteConfig> RemoteConfigUpdatedEvent;

    string Environment { get; set; }
}
