namespace Mobbi.RemoteConfigurations;

/// <summary>Answers whether features are switched on, and how.</summary>
public interface IRemoteConfigurationService
{
    /// <param name="key">Tells its type by "_bool", "_int" or "_string".</param>
    object? GetData(string key);
}
