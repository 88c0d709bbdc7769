using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Configuration.Remote;

/// <summary>Switches that can be turned after the app was packaged.</summary>
public interface IRemoteConfig
{
    /// <summary>Finds a value of just this type: date and time, boolean, int, float or text. None is converted.</summary>
    bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value);

    /// <summary>Raised each time that the values have been read. Who comes later is called at once.</summary>
    event Action<IRemoteConfig> RemoteConfigUpdatedEvent;

    string Environment { get; set; }
}
