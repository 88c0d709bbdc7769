namespace Mobbi.RemoteConfigurations;

/// <summary>Service for feature flags and other settings that can be changed remotely.</summary>
public interface IRemoteConfigurationService
{
    /// <summary>Returns the value of a setting, or null.</summary>
    /// <param name="key">Name of the setting, which contains its type: "_bool", "_int" or "_string".</param>
    object? GetData(string key);
}
