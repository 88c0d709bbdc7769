namespace Mobbi.RemoteConfigurations;

/// <summary>Provides feature flags and other settings that can be changed remotely.</summary>
public interface IRemoteConfigurationService
{
    /// <summary>Returns the value of a setting, or null.</summary>
    /// <param name="key">Name of the setting. Its type is part of the name: "_bool", "_int" or "_string".</param>
    object? GetData(string key);
}
