namespace Mobbi.RemoteConfigurations;

/// <summary>Base class for remote configuration services.</summary>
public abstract class RemoteConfigurationService : IRemoteConfigurationService
{
    public abstract object? GetData(string key);

    protected static Dictionary<string, object?> GetDefaultData() =>
        RemoteConfigurationData.DefaultData.ToDictionary(static item => item.Key, static item => item.Data);
}
