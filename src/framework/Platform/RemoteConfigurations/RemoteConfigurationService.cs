namespace Mobbi.RemoteConfigurations;

public abstract class RemoteConfigurationService : IRemoteConfigurationService
{
    public abstract object? GetData(string key);

    protected static Dictionary<string, object?> GetDefaultData() =>
        RemoteConfigurationData.DefaultData.ToDictionary(static item => item.Key, static item => item.Data);
}
