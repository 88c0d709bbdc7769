namespace Mobbi.RemoteConfigurations;

/// <summary>Remote configuration: feature flags and other settings that can be changed without an app update.</summary>
public interface IRemoteConfigurationService
{
    /// <summary>Returns the value of a remote setting, or null if it has none.</summary>
    /// <param name="key">Name of the setting, which includes its type: "_bool", "_int" or "_string".</param>
    object? GetData(string key);
}
